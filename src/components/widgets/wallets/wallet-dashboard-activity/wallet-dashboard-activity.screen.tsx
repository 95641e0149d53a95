import { reading } from "@/base-models/calls/reading";
import { fetchTransactions, findWallet } from "@/components/wallet/wallet";
import { nls as activity } from "@/components/wallet/wallet-activity/texts";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The last three transactions of the wallet. */
export default screen(
  () => ({ latest: reading(async () => (await findWallet()) && fetchTransactions(3)) }),
  ({ latest }) => (
    <Loaded reading={latest}>
      {(transactions) => (
        <PageSection heading={nls.miniStatement} aside={transactions && <ScreenLink to="wallet-activity">{nls.moreDetails}</ScreenLink>}>
          <Transactions label={nls.miniStatement} transactions={transactions ?? []} empty={activity.noEntries} brief />
        </PageSection>
      )}
    </Loaded>
  ),
  { reads: "latest" },
);
