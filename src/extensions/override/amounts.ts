import { decimalsOf, inLakhs } from "@/base-models/local-currency";

const writers: Record<string, Intl.NumberFormat> = {};

/** The first one takes the browser a while, which a page without amounts needn't wait for. */
const figures = (language: string, decimals: number) =>
  (writers[language + decimals] ??= new Intl.NumberFormat(language, {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  }));

/** The sign, a space, two decimals, or as many as the currency has if these are more. */
export const amountWriter = (sign: string, currency: string) => (amount: number) =>
  figures(inLakhs(currency) ? "en-IN" : "en-US", Math.max(2, decimalsOf(currency)))
    .format(amount)
    .replace(/^-(?!.*[1-9])/, "") // a zero has no minus; Firefox 115 fails if the formatter is asked for that
    .replace(/-?/, (minus) => `${minus}${sign} `);
