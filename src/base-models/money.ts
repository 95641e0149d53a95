import type { Amount } from "@/base-models/values";
import { decimalsOf } from "./local-currency";

export { decimalsOf, localCurrency } from "./local-currency";

/** An amount in its currency's smallest unit, in which sums and comparisons are exact: three times 0.10 is 0.30. */
export function toMinorUnits(amount: number | null | undefined, currency: string): number {
  const units = Math.abs(amount ?? 0) * 10 ** decimalsOf(currency);
  const lost = Math.min(units * Number.EPSILON, 0.25); // 1.005 makes 100.49999999999999; of large amounts it would be whole units
  return Math.sign(amount ?? 0) * Math.round(units + lost) + 0; // nothing is never below zero
}

const fromUnits = (units: number, currency: string) => units / 10 ** decimalsOf(currency);

export const rounded = (amount: number, currency: string): number => fromUnits(toMinorUnits(amount, currency), currency);

/** An amount that the bank doesn't tell. It reads "-", and so does each sum that would need it. */
export const unknownAmount = (currency: string): Amount => ({ amount: Number.NaN, currency });

/** What amounts of one currency are together. */
export const sumOf = (amounts: readonly (number | null | undefined)[], currency: string): number =>
  fromUnits(
    amounts.reduce<number>((sum, amount) => sum + toMinorUnits(amount, currency), 0),
    currency,
  );

/** What shares in per cent come to: three times 33.3 and 0.1 are a hundred. */
export const totalPercentage = (shares: readonly (number | null | undefined)[]): number =>
  Number(shares.reduce<number>((sum, share) => sum + (share ?? 0), 0).toFixed(2));

/** What records are worth in one currency, without those in another. */
export const totalIn = (currency: string, amounts: readonly (Amount | null | undefined)[]): Amount => ({
  amount: sumOf(
    amounts.map((one) => (one?.currency === currency ? one.amount : 0)),
    currency,
  ),
  currency,
});

/** What records are worth together: one sum for each currency, in the order in which they come. */
export const totalsOf = (amounts: readonly (Amount | null | undefined)[]): Amount[] =>
  [...new Set(amounts.flatMap((one) => one?.currency ?? []))].map((currency) => totalIn(currency, amounts));

/** Below 0 if the first is less, 0 if both are the same to the smallest unit. */
export const compare = (one: number, other: number, currency: string): number =>
  toMinorUnits(one, currency) - toMinorUnits(other, currency);

/** Divides an amount by weights. What the smallest unit can't divide goes to the first part. */
export function divideAmount(amount: number, weights: readonly number[], currency: string): number[] {
  const whole = weights.reduce((sum, weight) => sum + weight, 0);
  const unitsFor = (weight: number) => Number(((toMinorUnits(amount, currency) * weight) / whole).toPrecision(14)); // 4146727, not 4146726.9999999995
  const [, ...others] = weights.map((weight) => (whole ? Math.floor(unitsFor(weight)) : 0));
  const first = toMinorUnits(amount, currency) - others.reduce((sum, part) => sum + part, 0);
  return [first, ...others].map((part) => fromUnits(part, currency));
}
