import { accountText } from "@/framework/elements/api/accounts/account";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type Reading, reading } from "@/framework/elements/api/calls/reading";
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
  deposits: Pick<Reading<readonly DepositDetails[]>, "value" | "failed" | "retry">;
  label: string;
  figure: (deposit: DepositDetails) => Amount | undefined;
  empty: string;
}

/** A figure of each deposit as a part of the whole. */
export const DepositRings = ({ deposits, label, figure, empty }: Props) => (
  <Loaded reading={deposits}>
    {(all) => {
      const parts = all.flatMap((deposit) => figure(deposit) ?? []).length
        ? all.map((deposit) => ({ name: accountText(deposit), value: figure(deposit)! }))
        : [];
      return parts.length ? <Donut label={label} parts={parts} /> : empty;
    }}
  </Loaded>
);
