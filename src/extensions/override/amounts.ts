import { localCurrency } from "@/base-models/local-currency";

const writers: Record<string, Intl.NumberFormat> = {};

/** The first one takes the browser a while, which a page without amounts needn't wait for. */
const figures = (language: string) =>
  (writers[language] ??= new Intl.NumberFormat(language, {
    minimumFractionDigits: 2,
    maximumFractionDigits: 2,
    signDisplay: "negative",
  }));

/**
 * The sign, a space, two decimals. Where the bank keeps its books in rupees, amounts of every currency are written alike, in lakhs and
 * crores; in its other markets only rupees are.
 */
export const amountWriter = (sign: string, currency: string) => (amount: number) =>
  figures([currency, localCurrency()].includes("INR") ? "en-IN" : "en-US")
    .format(amount)
    .replace(/-?/, (minus) => `${minus}${sign} `);
