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
  /** Reads an account's latest transactions. Needed if the account may be at another bank. */
  fetch?: (account: Item, count: number) => Promise<readonly AccountTransaction[]>;
}

const fetchOwn = ({ id, type }: OwnAccount, count: number) => fetchLatestEntries(type, id.value, count);

/** Reads the latest transactions of the first account before the widget is shown. */
export async function readAhead(): Promise<void> {
  const [first] = await fetchHoldings({ sample: "accounts/demand-deposit" });
  if (first) await fetchOwn(first, count);
}

/** The latest transactions of an account. Until the account is known, there is only a placeholder. */
export const Latest = observer(<Item extends OwnAccount>({ account, fetch = fetchOwn }: Props<Item>) => {
  const [latest] = useState(() => reading((one: Item) => fetch(one, count)));
  // A layout effect shows a response that has already arrived without delay. When the user returns, their accounts are read again. That
  // doesn't read the transactions of the same account twice.
  useLayoutEffect(() => {
    if (account && account.id.value !== latest.args?.[0].id.value) latest.read(account);
  }, [latest, account]);
  return (
    <Loaded reading={latest} placeholder={<Listed />}>
      {(transactions) => <Listed transactions={transactions} />}
    </Loaded>
  );
}) as <Item extends OwnAccount>(props: Props<Item>) => ReactNode;
