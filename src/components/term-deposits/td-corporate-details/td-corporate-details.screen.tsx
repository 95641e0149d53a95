/*
 * Builds on the shared term deposit page and adds two parts for companies: the account's nickname
 * above the services and details, and the latest transactions below them. Both parts use the
 * deposit's number as their key, so that another deposit gets fresh components.
 */
import { fetchTransactions, newStatementQuery } from "@/components/accounts/account-transactions/model";
import { Component } from "@/framework/component";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls as activity } from "@/resources/nls/account-activity";
import { termDeposit } from "../td-details/term-deposit";
import { nls } from "./texts";

/** The deposit's latest transactions. */
function Latest({ accountId }: { accountId: string }) {
  // Asks with a new statement query for this one deposit. The reading is made in the component
  // itself, which is why `Latest` is a component and not a plain function that returns elements.
  const entries = useReading(() => fetchTransactions(newStatementQuery("deposit", accountId)));
  return (
    <PageSection heading={activity.Last10Transactions}>
      <Loaded reading={entries}>
        {(transactions) => <Transactions label={activity.Last10Transactions} transactions={transactions} empty={activity.none} />}
      </Loaded>
    </PageSection>
  );
}

/** The page of a term deposit for companies. */
export default termDeposit(
  nls.header,
  ({ id }) => <Latest key={id.value} accountId={id.value} />,
  (deposit) => (
    <PageSection>
      <Component key={deposit.id.value} name="account-nickname" family="accounts" params={{ params: deposit, editable: true }} />
    </PageSection>
  ),
);
