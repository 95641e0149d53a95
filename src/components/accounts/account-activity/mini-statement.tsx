/*
 * Reads the transactions of one account and shows them beside a link to the full list. The reading
 * lives as long as the component, and an effect fills it again for each new account.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { nls } from "@/resources/nls/account-activity";
import { fetchTransactions, newStatementQuery } from "../account-transactions/model";

/** An account's last ten transactions, with a link to all of them. */
export const MiniStatement = observer(({ id }: { id: Identifier }) => {
  // The initializer runs on the first render only, so later renders keep the same reading and its
  // state.
  const [latest] = useState(() => reading(fetchTransactions));
  // Depends on `id.value` and not on `id`, so a new object with the same value doesn't cause
  // another read.
  useEffect(() => {
    // Cleared before the next read, so that the previous account's transactions don't stand under
    // the new account.
    latest.clear();
    latest.read(newStatementQuery("demandDeposit", id.value));
  }, [latest, id.value]);
  return (
    <PageSection
      heading={nls.Last10Transactions}
      aside={
        <ScreenLink size="sm" to="demand-deposit-transactions" params={{ id }}>
          {nls.mobileStatement_viewall}
        </ScreenLink>
      }
    >
      <Loaded reading={latest}>
        {(transactions) => <Transactions label={nls.Last10Transactions} transactions={transactions} empty={nls.none} />}
      </Loaded>
    </PageSection>
  );
});
