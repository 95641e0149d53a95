import { format } from "@/base-models/formatters";
import type { DepositRateStep } from "@/records/deposits";
import { countText } from "../tenure";
import { nls } from "./texts";

const texts = nls.interestslab;

const startOf = ({ days, months, years }: DepositRateStep): string =>
  days ? countText(days, "day") : months ? countText(months, "month") : years ? countText(years, "year") : "";

/** Returns the interest rates, each with the range of terms for which it applies. Before the first step, the rate is 0. */
export function slabRows(steps: readonly DepositRateStep[]) {
  const rows = [{ start: countText(0, "day"), rate: 0 }, ...steps.map((step) => ({ start: startOf(step), rate: step.rate }))];
  return rows.map(({ start, rate }, at) => {
    const next = rows[at + 1];
    return {
      range: next ? format(texts.range, { from: start, to: next.start }) : format(texts.above, { value: start }),
      rate: format(texts.percent, { percent: rate }),
    };
  });
}
