import { accountText } from "@/framework/elements/api/accounts/account";
import { reading } from "@/framework/elements/api/calls/reading";
import { Donut } from "@/framework/elements/api/display/donut";
import type { DepositDetails } from "@/records/deposits";
import type { Amount } from "@/records/values";

export const depositsOverview = (read: () => Promise<readonly DepositDetails[]>) => ({
  deposits: reading(read),
  opened() {
    this.deposits.read();
  },
});

interface Props {
  deposits: readonly DepositDetails[];
  label: string;
  figure: (deposit: DepositDetails) => Amount | undefined;
  empty: string;
}

/** A figure of each deposit as a part of the whole. */
export function DepositRings({ deposits, label, figure, empty }: Props) {
  const parts = deposits.flatMap((deposit) => {
    const value = figure(deposit);
    return value ? { name: accountText(deposit), value } : [];
  });
  return parts.length ? <Donut label={label} parts={parts} /> : empty;
}
