import { PageSection } from "@/framework/elements/api/display/page-section";
import { Way } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { labels } = nls;

/** Welcomes a customer who hasn't linked an account at another bank yet. */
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
      <Way size="md" to="aggregate-accounts-list">
        {labels.linkAccount}
      </Way>
    </PageSection>
  ),
);
