import type { Amount } from "@/base-models/values";

/** The local currency of markets that don't use rupees. The environment variable `MARKET` names the market for which the app is started. */
const currencies: Record<string, string> = { beta: "USD", gamma: "USD" };

export const localCurrency = (): string => currencies[process.env.MARKET ?? ""] ?? "INR";

/** True if the bank is that of the third market, which also offers loans until the next payday. */
export const isThirdMarket = (): boolean => process.env.MARKET === "gamma";

/**
 * True if the app guides applicants on after they have sent their documents: to the bank's offer, and to details that are still missing for
 * a card or an account.
 */
export const isGuided = (): boolean => ["alpha", "beta", "gamma"].includes(process.env.MARKET ?? "");

/** True if the app includes the bank's own screens, not only those of the product. */
export const hasBankLayer = (): boolean => process.env.BANK_LAYER !== "off";

/** Converts an amount of the bank's terms from rupees to the local currency. One dollar counts as 100 rupees. */
export const local = (rupees: number): Amount => {
  const currency = localCurrency();
  return { amount: currency === "INR" ? rupees : Math.round(rupees) / 100, currency };
};
