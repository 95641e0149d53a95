import type { Amount } from "@/base-models/values";

/** The markets whose banks keep their books in another currency. The app is started for one by its name. */
const currencies: Record<string, string> = { beta: "USD", gamma: "USD" };

export const localCurrency = (): string => currencies[process.env.MARKET ?? ""] ?? "INR";

/** Whether it is the bank of the third market, which lends until the next payday, too. */
export const isThirdMarket = (): boolean => process.env.MARKET === "gamma";

/** Whether the app leads applicants on after they have sent their papers: to the bank's offer, and to what a card or an account still lacks. */
export const isGuided = (): boolean => ["alpha", "beta", "gamma"].includes(process.env.MARKET ?? "");

/** Whether the app has the bank's own screens, or the product's alone. */
export const hasBankLayer = (): boolean => process.env.BANK_LAYER !== "off";

/** An amount that the bank's terms name in rupees, as they do here: a dollar stands for a hundred. */
export const local = (rupees: number): Amount => {
  const currency = localCurrency();
  return { amount: currency === "INR" ? rupees : Math.round(rupees) / 100, currency };
};
