/*
 * Asks the user whether to set up security questions now. The first button loads the component for
 * creating them, and the other moves the login flow on to its next component. Skipping is ruled
 * out if the current step is mandatory; without a current step, the button is shown.
 */
import { Button, Group } from "@mantine/core";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { securityQuestionOption } from "./view-model";

export default screen(
  securityQuestionOption,
  (vm) => (
    <PageSection heading={nls.fieldname.securityHeading}>
      <p>{nls.fieldname.securityText}</p>
      <Group>
        <Button onClick={vm.loadSecurtiyComponent}>{nls.buttons.set}</Button>
        {!vm.flow.step?.mandatory && (
          <CallButton variant="default" onClick={vm.flow.loadNextComponent}>
            {nls.buttons.skip}
          </CallButton>
        )}
      </Group>
    </PageSection>
  ),
  { heading: nls.pageTitle.header },
);
