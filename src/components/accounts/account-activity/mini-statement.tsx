import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import type { Identifier } from "@/base-models/values";
import { fetchTransactions, getNewQuery } from "@/components/accounts/account-transactions/model";
import { useDashboard } from "@/framework/component";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls } from "@/resources/nls/account-activity";

/** An account's last ten transactions, with the way to all of them. */
export const MiniStatement = observer(({ id }: { id: Identifier }) => {
  const dashboard = useDashboard();
  const [latest] = useState(() => reading(fetchTransactions));
  useEffect(() => {
    latest.clear();
    latest.read(getNewQuery("demandDeposit", id.value));
  }, [latest, id.value]);
  return (
    <PageSection
      heading={nls.Last10Transactions}
      aside={
        <Anchor component="button" type="button" size="sm" onClick={() => dashboard.loadComponent("demand-deposit-transactions", { id })}>
          {nls.mobileStatement_viewall}
        </Anchor>
      }
    >
      <Loaded reading={latest}>
        {(transactions) => <Transactions label={nls.Last10Transactions} transactions={transactions} empty={nls.none} />}
      </Loaded>
    </PageSection>
  );
});
