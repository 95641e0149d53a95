import { Button } from "@mantine/core";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { registerComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

const { labels } = nls;

/** Welcomes a customer who hasn't linked an account at another bank yet. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    registerComponent("aggregate-accounts-list", "account-aggregation");
    return {
      SelectBank() {
        dashboard.loadComponent("aggregate-accounts-list", {}, this);
      },
    };
  },
  (vm) => (
    <PageSection heading={labels.welcome}>
      <p>{labels.hollinmax1}</p>
      <p>
        <strong>{labels.features}</strong>
        <br />
        {labels.hollinmax2} {labels.hollinmax3}
      </p>
      <p>{labels.hollinmax4}</p>
      <Button size="md" onClick={() => vm.SelectBank()}>
        {labels.linkAccount}
      </Button>
    </PageSection>
  ),
);
