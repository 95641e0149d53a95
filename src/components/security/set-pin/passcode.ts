/** Whether a code's digits are all the same, or each follows on the one before. */
export function isWeak(code: string): boolean {
  const steps = new Set([...code].slice(1).map((digit, at) => Number(digit) - Number(code[at])));
  return steps.size === 1 && [...steps].every((step) => Math.abs(step) <= 1);
}
