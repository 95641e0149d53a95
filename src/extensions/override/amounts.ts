import { localCurrency } from "@/framework/base-models/money";

const figures = (language: string) =>
  new Intl.NumberFormat(language, { minimumFractionDigits: 2, maximumFractionDigits: 2, signDisplay: "negative" });

const lakhs = figures("en-IN");
const thousands = figures("en-US");

/**
 * The sign, a space, two decimals. Where the bank keeps its books in rupees, amounts of every currency are written alike, in lakhs and
 * crores; in its other markets only rupees are.
 */
export const amountWriter = (sign: string, currency: string) => (amount: number) =>
  ([currency, localCurrency()].includes("INR") ? lakhs : thousands).format(amount).replace(/-?/, (minus) => `${minus}${sign} `);
