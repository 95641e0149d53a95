import { useLayoutEffect, useState } from "react";
import { type BindingProps, fieldValue } from "./field-state";

interface Entered {
  amount: number | null | undefined;
  currency: string;
}

/**
 * The last amount and currency of each field, by record and member. They are kept while the field isn't shown, so that a change of currency
 * is noticed afterwards.
 */
const seen = new WeakMap<object, Map<string, Entered>>();

/**
 * An amount and its currency belong together: if another choice in the form changes the currency, the entered amount is cleared. It stays
 * if it's filled in together with the currency, or if the currency wasn't known before. Returns a function that is called with a new
 * currency to keep the amount.
 */
export function useCurrencyReset(bound: BindingProps<number | null>, currency: string, keepsFigure?: boolean): (currency: string) => void {
  const [own] = useState(() => ({}));
  const { record = own, name = "", onChange } = bound;
  const amount = fieldValue(bound);
  const keepFor = (currency: string) => {
    if (!currency) return;
    if (!seen.has(record)) seen.set(record, new Map());
    seen.get(record)!.set(name, { amount, currency });
  };
  useLayoutEffect(() => {
    const before = seen.get(record)?.get(name);
    const isOutdated = !!currency && amount != null && amount === before?.amount && currency !== before.currency;
    if (isOutdated && !keepsFigure) onChange(null);
    else keepFor(currency);
  });
  return keepFor;
}
