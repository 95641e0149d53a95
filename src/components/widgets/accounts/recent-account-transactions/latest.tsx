import { observer } from "mobx-react-lite";
import { type ReactNode, useLayoutEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { Transactions } from "@/framework/elements/api/accounts/transactions";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type AccountTransaction, fetchHoldings, fetchLatestEntries, type OwnAccount } from "@/records/accounts";
import { nls } from "@/resources/nls/recent-account-activity";

const count = 5;

const Listed = ({ transactions }: { transactions?: readonly AccountTransaction[] }) => (
  <Transactions brief label={nls.recentActivity} transactions={transactions} empty={nls.nodata} />
);

interface Props<Item> {
  account: Item | null;
  /** Reads them, where the account isn't one of the customer's own here. */
  fetch?: (account: Item, count: number) => Promise<readonly AccountTransaction[]>;
}

const fetchOwn = ({ id, type }: OwnAccount, count: number) => fetchLatestEntries(type, id.value, count);

/** What the widget shows first, asked for before it is there. */
export async function readAhead(): Promise<void> {
  const [first] = await fetchHoldings({ sample: "accounts/demand-deposit" });
  if (first) await fetchOwn(first, count);
}

/** What happened last on an account; nothing to read yet while it isn't known. */
export const Latest = observer(<Item extends OwnAccount>({ account, fetch = fetchOwn }: Props<Item>) => {
  const [latest] = useState(() => reading((one: Item) => fetch(one, count)));
  // An answer that is there already is shown at once. Whoever comes back has the account already when his accounts are read anew.
  useLayoutEffect(() => {
    if (account && account.id.value !== latest.args?.[0].id.value) latest.read(account);
  }, [latest, account]);
  return (
    <Loaded reading={latest} placeholder={<Listed />}>
      {(transactions) => <Listed transactions={transactions} />}
    </Loaded>
  );
}) as <Item extends OwnAccount>(props: Props<Item>) => ReactNode;
