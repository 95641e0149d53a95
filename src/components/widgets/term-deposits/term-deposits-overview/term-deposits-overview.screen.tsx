import { DepositRings, depositsOverview } from "@/components/term-deposits/deposits-overview";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { depositBalanceOf, fetchTermDeposits } from "@/records/deposits";
import { nls } from "./texts";

/** The balance of each term deposit. */
export default screen(
  () => depositsOverview(fetchTermDeposits),
  ({ deposits }) => (
    <PageSection heading={nls.title}>
      <Loaded reading={deposits}>
        {(all) => <DepositRings deposits={all} label={nls.balance} figure={depositBalanceOf} empty={nls.none} />}
      </Loaded>
    </PageSection>
  ),
  { reads: "deposits" },
);
