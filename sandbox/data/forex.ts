import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { refuse } from "../server/refusal";

/** The price of one unit of a foreign currency in rupees, when the bank buys it and when it sells it. */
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

/** Converts an amount to rupees at the selling rate, for limits. */
const rupees = ({ amount, currency }: Amount): number => Math.round(amount * rateOf(currency).sellRate * 100) / 100;

/** Converts an amount to another currency, to compare it with limits. */
export const countedIn = (currency: string, one: Amount): number =>
  one.currency === currency ? one.amount : rounded(rupees(one) / rateOf(currency).sellRate, currency);

/** The price of one unit of a currency for a customer who pays in another currency. */
export const costOf = (currency: string, inCurrency: string): number =>
  currency === inCurrency ? 1 : rateOf(currency).sellRate / rateOf(inCurrency).buyRate;

/** The price of an amount for a customer who pays from an account in another currency. */
export const costIn = ({ amount, currency }: Amount, inCurrency: string): Amount => ({
  amount: rounded(amount * costOf(currency, inCurrency), inCurrency),
  currency: inCurrency,
});

/** The rates for cash. They're slightly worse for customers than the rates for transfers. */
export function cashRateOf(currency: string): { buyRate: number; sellRate: number } {
  const { buyRate, sellRate } = rateOf(currency);
  const hundredths = (rate: number) => Math.round(rate * 100) / 100;
  return { buyRate: hundredths(buyRate * 0.98), sellRate: hundredths(sellRate * 1.02) };
}

/** The value of one unit of a currency in another currency, as the bank's calculator shows it. */
export const priceOf = (currency: string, inCurrency: string): number =>
  Number((rateOf(currency).buyRate / rateOf(inCurrency).buyRate).toFixed(6));
