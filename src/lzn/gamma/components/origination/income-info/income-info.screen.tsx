/*
 * Adapts beta's income step to annual amounts. The setting covers the form, and `yearly` converts
 * the records that `read` gets from the bank, so that both use the same period.
 */
import { rounded } from "@/base-models/money";
import type { EnteredAmount } from "@/base-models/values";
import type { Finance } from "@/components/origination/finance";
import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/income-info/income-info.screen";

const rules = extendedStep(beta, { settings: { frequency: "ANNUALLY" } });

const timesAYear: Record<string, number> = { WEEKLY: 52, FORTNIGHTLY: 26, MONTHLY: 12, QUARTERLY: 4 };

/** Converts an income to an annual one, as the bank may have stored it for a shorter period. */
function yearly({ frequency, grossAmount, netAmount, ...income }: Finance): Finance {
  // A monthly 2,500 becomes 2,500 × 12 = 30,000. A frequency that isn't in the table, such as
  // ANNUALLY, has the factor 1, and an empty or zero amount stays as it is.
  const ofYear = ({ amount, currency }: EnteredAmount) => ({
    amount: amount && rounded(amount * (timesAYear[frequency] ?? 1), currency),
    currency,
  });
  return { ...income, frequency: "ANNUALLY", grossAmount: ofYear(grossAmount), netAmount: ofYear(netAmount) } as Finance;
}

export default step({
  ...rules,
  async read(about) {
    const held = await rules.read!(about);
    return held && { ...held, records: held.records!.map(yearly) };
  },
});
