import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { fetchTransactions, findWallet } from "@/components/wallet/wallet";
import { nls as activity } from "@/components/wallet/wallet-activity/texts";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

/** The last three movements of the wallet. */
export default screen(
  () => ({ latest: reading(async () => (await findWallet()) && fetchTransactions(3)) }),
  ({ latest }, dashboard) => (
    <Loaded reading={latest}>
      {(transactions) =>
        transactions && (
          <PageSection
            heading={nls.miniStatement}
            aside={
              <Anchor component="button" type="button" onClick={() => dashboard.loadComponent("wallet-activity")}>
                {nls.moreDetails}
              </Anchor>
            }
          >
            <Transactions label={nls.miniStatement} transactions={transactions} empty={activity.noEntries} brief />
          </PageSection>
        )
      }
    </Loaded>
  ),
  { reads: "latest" },
);
