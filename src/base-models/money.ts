import type { Amount } from "@/base-models/values";
import { decimalsOf } from "./local-currency";

export { decimalsOf, localCurrency } from "./local-currency";

/** Converts an amount to its currency's smallest unit, in which sums and comparisons are exact: three times 0.10 is 0.30. */
export function toMinorUnits(amount: number | null | undefined, currency: string): number {
  const units = Math.abs(amount ?? 0) * 10 ** decimalsOf(currency);
  // 1.005 would become 100.49999999999999. The limit is for large amounts, where this would be whole units.
  const lost = Math.min(units * Number.EPSILON, 0.25);
  return Math.sign(amount ?? 0) * Math.round(units + lost) + 0; // turns -0 into 0
}

const fromUnits = (units: number, currency: string) => units / 10 ** decimalsOf(currency);

export const rounded = (amount: number, currency: string): number => fromUnits(toMinorUnits(amount, currency), currency);

/** An amount that the bank doesn't return. It's shown as "-", and so is every sum that includes it. */
export const unknownAmount = (currency: string): Amount => ({ amount: Number.NaN, currency });

/** Adds amounts of one currency. Missing ones are ignored. */
export const sumOf = (amounts: readonly (number | null | undefined)[], currency: string): number =>
  fromUnits(
    amounts.reduce<number>((sum, amount) => sum + toMinorUnits(amount, currency), 0),
    currency,
  );

/** Adds percentages, to two decimals: three times 33.3 and 0.1 are 100. */
export const totalPercentage = (shares: readonly (number | null | undefined)[]): number =>
  Number(shares.reduce<number>((sum, share) => sum + (share ?? 0), 0).toFixed(2));

/** Adds the amounts in one currency, and leaves out those in others. */
export const totalIn = (currency: string, amounts: readonly (Amount | null | undefined)[]): Amount => ({
  amount: sumOf(
    amounts.map((one) => (one?.currency === currency ? one.amount : 0)),
    currency,
  ),
  currency,
});

/** Adds amounts by currency. Returns one sum for each, in the order in which the currencies first occur. */
export const totalsOf = (amounts: readonly (Amount | null | undefined)[]): Amount[] =>
  [...new Set(amounts.flatMap((one) => one?.currency ?? []))].map((currency) => totalIn(currency, amounts));

/** Compares two amounts to the smallest unit. Negative if the first is less, 0 if they are equal. */
export const compare = (one: number, other: number, currency: string): number =>
  toMinorUnits(one, currency) - toMinorUnits(other, currency);

/** Divides an amount in proportion to weights. The remainder goes to the first part. */
export function divideAmount(amount: number, weights: readonly number[], currency: string): number[] {
  const whole = weights.reduce((sum, weight) => sum + weight, 0);
  const unitsFor = (weight: number) => Number(((toMinorUnits(amount, currency) * weight) / whole).toPrecision(14)); // 4146727, not 4146726.9999999995
  const [, ...others] = weights.map((weight) => (whole ? Math.floor(unitsFor(weight)) : 0));
  const first = toMinorUnits(amount, currency) - others.reduce((sum, part) => sum + part, 0);
  return [first, ...others].map((part) => fromUnits(part, currency));
}
