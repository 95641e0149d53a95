import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Loaded } from "@/framework/elements/api/loaded";
import { reading } from "@/framework/elements/api/reading";
import { type Transaction, Transactions } from "@/framework/elements/api/transactions";
import { nls } from "@/resources/nls/recent-account-activity";
import { type AnyAccount, fetchTransactionDetails } from "./model";

const count = 5;

const Listed = ({ transactions }: { transactions?: readonly Transaction[] }) => (
  <Transactions brief label={nls.recentActivity} transactions={transactions} empty={nls.nodata} />
);

/** What happened last on an account; nothing to read yet while it isn't known. */
export const Latest = observer(({ account }: { account: AnyAccount | null }) => {
  const [latest] = useState(() =>
    reading(async ({ id, type }: AnyAccount) => (await fetchTransactionDetails(id.value, type, count)).items ?? []),
  );
  useEffect(() => {
    if (account) latest.read(account);
  }, [latest, account]);
  return (
    <Loaded reading={latest} placeholder={<Listed />}>
      {(transactions) => <Listed transactions={transactions} />}
    </Loaded>
  );
});
