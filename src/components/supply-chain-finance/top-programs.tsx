import { sumOf } from "@/base-models/money";
import { Donut } from "@/framework/elements/api/display/donut";
import type { SupplyProgramGroup } from "@/records/supply-chain";

/** As many as can be told apart. The rest is one. */
const most = 5;

interface Props {
  /** What the whole is. */
  label: string;
  others: string;
  groups: readonly SupplyProgramGroup[];
}

/** In which programs most is open. */
export function TopPrograms({ label, others, groups }: Props) {
  const open = groups
    .filter(({ outstandingAmount }) => outstandingAmount > 0)
    .toSorted((a, b) => b.outstandingAmount - a.outstandingAmount);
  const currency = open[0]?.localCurrency;
  if (!currency) return null;
  const rest = sumOf(
    open.slice(most).map(({ outstandingAmount }) => outstandingAmount),
    currency,
  );
  const parts = open
    .slice(0, most)
    .map(({ programName, outstandingAmount: amount }) => ({ name: programName, value: { amount, currency } }));
  return <Donut centred label={label} parts={rest ? [...parts, { name: others, value: { amount: rest, currency } }] : parts} />;
}
