import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { isModuleAuthorised } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { fetchAccessTokens } from "@/records/external-accounts";
import { nls } from "@/resources/nls/link-account";

/** Leads to the accounts at other banks, or to linking the first of them. */
export default screen(
  () => ({ banks: reading(fetchAccessTokens) }),
  (vm, dashboard) => (
    <PageSection heading={nls.linkAccountHeading} caption={nls.info}>
      {vm.banks.value?.length === 0 ? (
        <ScreenButton to="account-aggregator">{nls.linkAccount}</ScreenButton>
      ) : (
        isModuleAuthorised("link-account-dashboard") && (
          <Button disabled={!vm.banks.value && !vm.banks.failed} onClick={() => dashboard.switchModule("link-account-dashboard")}>
            {nls.goToLinkAccountDashboard}
          </Button>
        )
      )}
    </PageSection>
  ),
  { reads: "banks" },
);
