import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { registerComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchAccesstoken } from "@/records/external-accounts";
import { nls } from "@/resources/nls/link-account";

const linkAccount = ({ dashboard }: ComponentParams) => {
  registerComponent("link-account-dashboard", "account-aggregation");
  registerComponent("account-aggregator", "widgets/dashboard");
  return {
    banks: reading(fetchAccesstoken),
    linkAccount: () => dashboard.switchModule("link-account-dashboard"),
    openLinkAccountDashboard: () => dashboard.loadComponent("account-aggregator"),
  };
};

/** Leads to the accounts at other banks, or to linking the first of them. */
export default screen(
  linkAccount,
  (vm) => (
    <PageSection heading={nls.linkAccountHeading} caption={nls.info}>
      {vm.banks.value?.length === 0 ? (
        <Button onClick={vm.openLinkAccountDashboard}>{nls.linkAccount}</Button>
      ) : (
        <Button disabled={!vm.banks.value && !vm.banks.failed} onClick={vm.linkAccount}>
          {nls.goToLinkAccountDashboard}
        </Button>
      )}
    </PageSection>
  ),
  { reads: "banks" },
);
