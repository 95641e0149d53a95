import type { Transaction } from "@/framework/elements/api/transactions";
import type { Amount } from "@/framework/elements/api/value";

const rounded = (amount: number) => Math.round(amount * 100) / 100;

const signed = ({ amount, transactionType }: Transaction) => (transactionType === "C" ? amount.amount : -amount.amount);

/** What came and went in all. */
export function totalsOf(transactions: readonly Transaction[]): { credits: Amount; debits: Amount } {
  const currency = transactions[0]?.amount.currency ?? "";
  const sum = (type: Transaction["transactionType"]) => ({
    amount: rounded(transactions.reduce((sum, one) => sum + (one.transactionType === type ? one.amount.amount : 0), 0)),
    currency,
  });
  return { credits: sum("C"), debits: sum("D") };
}

/** What the account held before the oldest and after the newest of its entries, which comes first. */
export function balancesOf(transactions: readonly Transaction[]): { opening?: Amount; closing?: Amount } {
  const oldest = transactions.at(-1);
  const before = oldest?.runningBalance;
  return {
    opening: before && { ...before, amount: rounded(before.amount - signed(oldest)) },
    closing: transactions[0]?.runningBalance,
  };
}
