import { decimalsOf, inLakhs } from "@/base-models/local-currency";

const writers: Record<string, Intl.NumberFormat> = {};

/**
 * Creates a formatter when it's first needed. The first one takes the browser a while, for which pages without amounts don't have to wait.
 */
const figures = (language: string, decimals: number) =>
  (writers[language + decimals] ??= new Intl.NumberFormat(language, {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  }));

/** Returns a function that formats amounts with the currency's sign, a space, and two decimals or more if the currency has them. */
export const amountWriter = (sign: string, currency: string) => (amount: number) =>
  figures(inLakhs(currency) ? "en-IN" : "en-US", Math.max(2, decimalsOf(currency)))
    .format(amount)
    .replace(/^-(?!.*[1-9])/, "") // removes the minus of a zero, as the formatter's own option for that fails in Firefox 115
    .replace(/-?/, (minus) => `${minus}${sign} `);
