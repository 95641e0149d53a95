/*
 * Introduces the linking of accounts with fixed texts and one button that leads to the list of
 * other banks. It reads nothing and keeps no state, hence the empty view model.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { labels } = nls;

/** A welcome for customers who haven't linked an account at another bank yet. */
export default screen(
  () => ({}),
  () => (
    <PageSection heading={labels.welcome}>
      <p>{labels.hollinmax1}</p>
      <p>
        <strong>{labels.features}</strong>
        <br />
        {labels.hollinmax2} {labels.hollinmax3}
      </p>
      <p>{labels.hollinmax4}</p>
      <ScreenButton size="md" to="aggregate-accounts-list">
        {labels.linkAccount}
      </ScreenButton>
    </PageSection>
  ),
);
