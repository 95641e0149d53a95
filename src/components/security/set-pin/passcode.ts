/** True if all digits are the same, or if they count up or down by one, e.g. `12345`. */
export function isWeak(code: string): boolean {
  const steps = new Set([...code].slice(1).map((digit, at) => Number(digit) - Number(code[at])));
  return steps.size === 1 && [...steps].every((step) => Math.abs(step) <= 1);
}
