/*
 * Supplies a reading of deposits and draws a donut from a chosen figure of them.
 */
import { reading } from "@/base-models/calls/reading";
import type { Amount } from "@/base-models/values";
import { accountText } from "@/framework/elements/api/accounts/account";
import { Donut } from "@/framework/elements/api/display/donut";
import type { Deposit } from "@/records/deposits";

export const depositsOverview = (read: () => Promise<readonly Deposit[]>) => ({
  deposits: reading(read),
});

interface Props<One extends Deposit> {
  deposits: readonly One[];
  label: string;
  figure: (deposit: One) => Amount | undefined;
  empty: string;
}

/** A chart that shows each deposit's share of the total. */
export function DepositRings<One extends Deposit>({ deposits, label, figure, empty }: Props<One>) {
  const parts = deposits.flatMap((deposit) => {
    const value = figure(deposit);
    // Leaves out a deposit without a figure. Of three deposits with one undefined figure, two
    // parts remain, and the donut gets just these.
    return value ? { name: accountText(deposit), value } : [];
  });
  // With no parts left, as for an empty list, the text is returned instead.
  return parts.length ? <Donut label={label} parts={parts} /> : empty;
}
