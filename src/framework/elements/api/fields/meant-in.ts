import { useLayoutEffect, useState } from "react";
import { type BindingProps, fieldValue } from "./field-state";

interface Meant {
  amount: number | null | undefined;
  currency: string;
}

/** What the members of records were last seen to hold: an amount on a step that isn't shown meanwhile is still one in rupees. */
const seen = new WeakMap<object, Map<string, Meant>>();

/**
 * An amount and its currency are one value: where another choice brings another currency, the amount that was entered ends with its own. One that
 * comes with the currency stays, and so does one whose currency is known only now. Answers what to call where the figure is to stay all the same.
 */
export function useCurrencyReset(bound: BindingProps<number | null>, currency: string, keepsFigure?: boolean): (currency: string) => void {
  const [own] = useState(() => ({}));
  const { record = own, name = "", onChange } = bound;
  const amount = fieldValue(bound);
  const meanIn = (currency: string) => {
    if (!currency) return;
    if (!seen.has(record)) seen.set(record, new Map());
    seen.get(record)!.set(name, { amount, currency });
  };
  useLayoutEffect(() => {
    const before = seen.get(record)?.get(name);
    const isLeft = !!currency && amount != null && amount === before?.amount && currency !== before.currency;
    if (isLeft && !keepsFigure) onChange(null);
    else meanIn(currency);
  });
  return meanIn;
}
