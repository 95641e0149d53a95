/** An instalment typed without its last paisa takes no month more. */
const tolerance = 0.01;

/** How many monthly instalments pay off a loan at a yearly rate; endless where they don't even cover the interest. */
export function monthsToRepay(principal: number, interestRate: number, instalment: number): number {
  const rate = interestRate / 1200;
  if (!rate) return Math.ceil(principal / instalment - tolerance);
  const repaid = 1 - (principal * rate) / instalment;
  return repaid > 0 ? Math.ceil(-Math.log(repaid) / Math.log1p(rate) - tolerance) : Number.POSITIVE_INFINITY;
}
