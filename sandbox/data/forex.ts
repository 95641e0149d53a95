import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { refuse } from "../server/refusal";

/** What one of a foreign currency is worth in rupees when the bank buys it, and when it sells it. */
export const rates: Record<string, { buyRate: number; sellRate: number }> = {
  USD: { buyRate: 83.2, sellRate: 84.1 },
  EUR: { buyRate: 90.4, sellRate: 91.5 },
  GBP: { buyRate: 105.7, sellRate: 106.95 },
  AED: { buyRate: 22.6, sellRate: 22.95 },
  SGD: { buyRate: 61.9, sellRate: 62.7 },
};

const names = new Intl.DisplayNames("en", { type: "currency" });

/** The currencies in which the bank deals, with their names. */
export const currencies = ["INR", ...Object.keys(rates)].map((code) => ({ code, description: names.of(code)! }));

export const rateOf = (currency: string): { buyRate: number; sellRate: number } =>
  currency === "INR" ? { buyRate: 1, sellRate: 1 } : (rates[currency] ?? refuse("PERN_FXR_0001", "There is no rate for this currency."));

/** An amount in rupees, as limits count it. */
const rupees = ({ amount, currency }: Amount): number => Math.round(amount * rateOf(currency).sellRate * 100) / 100;

/** What an amount counts for in a currency, as limits reckon. */
export const countedIn = (currency: string, one: Amount): number =>
  one.currency === currency ? one.amount : rounded(rupees(one) / rateOf(currency).sellRate, currency);

/** What one of a currency costs whoever pays for it in another. */
export const costOf = (currency: string, inCurrency: string): number =>
  currency === inCurrency ? 1 : rateOf(currency).sellRate / rateOf(inCurrency).buyRate;

/** What an amount costs whoever pays for it from an account in this currency. */
export const costIn = ({ amount, currency }: Amount, inCurrency: string): Amount => ({
  amount: rounded(amount * costOf(currency, inCurrency), inCurrency),
  currency: inCurrency,
});

/** What the bank pays and asks for notes is a little worse than for transfers. */
export function cashRateOf(currency: string): { buyRate: number; sellRate: number } {
  const { buyRate, sellRate } = rateOf(currency);
  const hundredths = (rate: number) => Math.round(rate * 100) / 100;
  return { buyRate: hundredths(buyRate * 0.98), sellRate: hundredths(sellRate * 1.02) };
}

/** What one of a currency costs in another, as the bank's calculator tells it. */
export const priceOf = (currency: string, inCurrency: string): number =>
  Number((rateOf(currency).buyRate / rateOf(inCurrency).buyRate).toFixed(6));
