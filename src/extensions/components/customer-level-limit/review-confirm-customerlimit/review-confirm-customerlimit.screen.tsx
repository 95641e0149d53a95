/*
 * Shows the message that the review passes as msg, so that one screen serves both a request and a
 * deletion. The customer can go on to the limit form or to the dashboard.
 */
import { Button, Group } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../customer-limit.texts";

const texts = nls.customerLimitLocale;

/** Shows that a limit package was requested, or that the customer's choice was deleted. */
export default screen(
  ({ params: { msg }, dashboard }: ComponentParams<{ msg: string }>) => ({
    msg,
    // Sets the flag as soon as the screen opens, not when a button is pressed, as the customer may
    // also leave by going back.
    opened() {
      dashboard.isConfirmScreenVisited = true;
    },
  }),
  ({ msg }, dashboard) => (
    <>
      <PageSection>
        <p role="status">{msg}</p>
      </PageSection>
      <Group>
        <ScreenButton to="customer-level-limit">{texts.done}</ScreenButton>
        <Button variant="default" onClick={() => dashboard.switchModule()}>
          {texts.backToDashboard}
        </Button>
      </Group>
    </>
  ),
  { heading: texts.deleteHeading },
);
