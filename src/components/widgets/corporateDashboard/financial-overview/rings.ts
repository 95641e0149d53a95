/*
 * Turns the totals of a company's holdings into nested rings for a sunburst. Each part's share is
 * relative to the ring it belongs to, not to the whole chart. Credit cards get a ring only if
 * their amount isn't zero, while the other parts stay even at zero.
 */
import type { totalsOfHoldings } from "@/components/dashboard/totals";
import type { Ring } from "@/framework/elements/api/display/sunburst";
import { nls } from "@/resources/nls/financial-position";

const { labels } = nls.accountDetails;

/** A brand may have colours of its own for charts. */
const colours = {
  netWorth: "var(--widget-1, #267db3)",
  liabilities: "var(--widget-2, #5fefef)",
  assets: "var(--widget-3, #8561c8)",
  loans: "var(--widget-4, #ed6647)",
  casa: "var(--widget-5, #68c182)",
  td: "var(--widget-6, #fad55c)",
  creditCards: "var(--mantine-color-gray-5)",
};

/** Returns the rings of the chart: net worth in the middle, then liabilities and assets, then the parts of each. */
export function ringsOf(totals: ReturnType<typeof totalsOfHoldings>, currency: string): Ring {
  const { assetsAmount, liabilitiesAmount, totalLoanAmount, totalCreditCardAmount, totalCASANegativeAmount } = totals;
  // `of` is the amount that counts as the full ring. If it is 0, the share is 0, which avoids
  // `NaN` for a customer without assets or debts.
  const ring = (name: string, amount: number, of: number, colour: string, parts?: Ring[]): Ring => ({
    name,
    value: { amount, currency },
    share: of ? amount / of : 0,
    colour,
    parts,
  });
  // Debts are added here, not subtracted, because the rings divide a circle: assets of 300 and
  // debts of 100 take 0.75 and 0.25 of it.
  const all = assetsAmount + liabilitiesAmount;
  // The overdraft arrives as a negative total, but a share needs a positive amount: -25 of 100
  // owed becomes 0.25.
  const overdrawn = Math.abs(totalCASANegativeAmount);
  // `ring` gives the centre a share of 0, because its `of` is 0; the `share: 1` after the spread
  // replaces it, so the order matters.
  return {
    ...ring(labels.netWorth, totals.netWorth, 0, colours.netWorth, [
      ring(labels.liabilities, liabilitiesAmount, all, colours.liabilities, [
        ring(labels.loans, totalLoanAmount, liabilitiesAmount, colours.loans),
        ring(labels.casa, overdrawn, liabilitiesAmount, colours.casa),
        ...(totalCreditCardAmount ? [ring(labels.creditCards, totalCreditCardAmount, liabilitiesAmount, colours.creditCards)] : []),
      ]),
      ring(labels.assets, assetsAmount, all, colours.assets, [
        ring(labels.casa, totals.totalCASAPositiveAmount, assetsAmount, colours.casa),
        ring(labels.td, totals.totalTDAmount, assetsAmount, colours.td),
        ...(totals.cardCreditAmount ? [ring(labels.creditCards, totals.cardCreditAmount, assetsAmount, colours.creditCards)] : []),
      ]),
    ]),
    share: 1,
  };
}
