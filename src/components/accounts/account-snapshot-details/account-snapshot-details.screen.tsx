/*
 * Shows the balances of an account that was passed in complete, and reads only its latest
 * transactions. `details` runs first, starts the read and hands the reading to the screen, where
 * `Loaded` draws the list from it.
 */
import { reading } from "@/base-models/calls/reading";
import type { Amount } from "@/base-models/values";
import { accountText } from "@/framework/elements/api/accounts/account";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen } from "@/framework/screen";
import { type Account, fetchAccountStatement } from "@/records/accounts";
import { nls as activity } from "@/resources/nls/account-activity";
import { nls } from "./texts";

interface Snapshot extends Account {
  /**
   * Not a member of every account, hence optional; its row is passed on even if there is no value.
   */
  currentBalance?: Amount;
}

interface Params {
  accountDetails: Snapshot;
  /** The type of the account, as a text. */
  caption?: string;
}

const details = ({ params }: ComponentParams<Params>) => {
  const { accountDetails, caption } = params;
  // The function only runs when `read` is called. It asks for five transactions, and its fixed
  // "demandDeposit" means that the account passed in must be of that kind.
  const transactions = reading(() =>
    fetchAccountStatement("demandDeposit", accountDetails.id.value, { noOfTransactions: 5, searchBy: "LNT" }),
  );
  // Not awaited, so the balances can be drawn while the transactions are still on their way.
  transactions.read();
  return { accountDetails, caption, transactions };
};

/** The balances and the latest transactions of one account. */
export default screen(details, ({ accountDetails, caption, transactions }) => (
  <PageSection heading={accountText(accountDetails)} caption={caption}>
    <Rows
      rows={[
        { label: nls.availableBalance, value: accountDetails.availableBalance },
        { label: nls.currentBalance, value: accountDetails.currentBalance },
      ]}
    />
    <Loaded reading={transactions}>
      {(latest) => <Transactions label={nls.recentTransaction} transactions={latest} empty={activity.none} brief />}
    </Loaded>
  </PageSection>
));
