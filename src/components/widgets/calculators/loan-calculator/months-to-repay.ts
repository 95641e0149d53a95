/** The part of a month that doesn't count. Without it, an instalment that was rounded down would take one more month. */
const tolerance = 0.01;

/**
 * Returns how many monthly instalments pay off a loan at a yearly interest rate in percent. Infinity if they don't even cover the interest.
 */
export function monthsToRepay(principal: number, interestRate: number, instalment: number): number {
  const rate = interestRate / 1200;
  if (!rate) return Math.ceil(principal / instalment - tolerance);
  const repaid = 1 - (principal * rate) / instalment;
  return repaid > 0 ? Math.ceil(-Math.log(repaid) / Math.log1p(rate) - tolerance) : Number.POSITIVE_INFINITY;
}
