import { sumOf } from "@/base-models/money";
import { Donut } from "@/framework/elements/api/display/donut";
import type { SupplyProgramGroup } from "@/records/supply-chain";

/** The number of programs with a segment of their own. The rest share one, as more colours couldn't be told apart. */
const most = 5;

interface Props {
  /** Describes the whole chart, e.g. "Receivables". */
  label: string;
  others: string;
  groups: readonly SupplyProgramGroup[];
}

/** Shows the programs with the highest outstanding amounts in a chart. */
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
