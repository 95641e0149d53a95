import { useContext, useLayoutEffect, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";
import type { OptionValue, SelectOption } from "../display/options";
import { type FieldProps, fieldValue, nothingLike } from "./field-state";
import { Choosing } from "./validation-group";

/** The options that a field had last, and the values that were chosen then. */
interface Offer {
  values: ReadonlySet<OptionValue>;
  chosen: readonly OptionValue[];
  kept: ReadonlyMap<OptionValue, string>;
}

/** The last options by record and member. They are kept while the field isn't shown. */
const offers = new WeakMap<object, Map<string, Offer>>();

/** Label of a chosen option that is no longer offered, e.g. "Debit (no longer offered)". */
export const asWithdrawn = (option: string): string => format(nls.options.withdrawn, { option });

export interface Keeping<T> {
  /** Returns the label of a stored value that is no longer offered. By default, its code is shown. */
  storedLabel?: (value: T) => string | null | undefined;
}

/**
 * Returns the values that the form started with, but that are no longer offered, as options to be shown before the others. They come from a
 * record, a draft or a request that was sent back. Such a value stays, and is sent, until the user chooses another.
 *
 * A value whose option disappears only later is cleared, as the user has changed something on which the options depend. `next` may replace
 * it. If options were only added, or are still loading (undefined), nothing changes.
 */
export function useWithdrawnOptions<T extends OptionValue>(
  field: (FieldProps<T> | FieldProps<T[]>) & Keeping<T>,
  options: readonly SelectOption[] | undefined,
  next?: T,
): readonly SelectOption[] {
  const choosing = useContext(Choosing);
  const [own] = useState({});
  const { record = own, name = "", storedLabel, disabled, readOnly } = field;
  const value = fieldValue<T | T[]>(field as FieldProps<T | T[]>);
  const chosen: OptionValue[] = [value ?? []].flat().filter(Boolean);
  const last = offers.get(record)?.get(name);
  const values = options && new Set(options.map((option) => option.value));
  /**
   * True if none of the previous options is left, as something has changed on which they depend. If only some are gone, a value that wasn't
   * among them stays.
   */
  const isAnother = !!values && !!last?.values.size && [...last.values].every((one) => !values.has(one));
  const isLost = (one: OptionValue) =>
    !!values && !!last && !disabled && !readOnly && !values.has(one) && last.chosen.includes(one) && (isAnother || last.values.has(one));
  /** The values with their labels. If the user has chosen another since, a value keeps the label that it had. */
  const kept = new Map(isAnother ? [] : [...(last?.kept ?? [])].filter(([one]) => !last!.values.has(one)));
  if (values)
    for (const one of chosen) if (!values.has(one) && !isLost(one)) kept.set(one, asWithdrawn(storedLabel?.(one as T) ?? String(one)));
  useLayoutEffect(() => {
    if (!values) return;
    const all = offers.get(record) ?? new Map<string, Offer>();
    offers.set(record, all.set(name, { values, chosen, kept }));
    if (!chosen.some(isLost)) return;
    const left = Array.isArray(value) ? value.filter((one) => !isLost(one)) : (next ?? nothingLike(value));
    choosing(() => field.onChange(left as T & T[]));
  });
  return [...kept].filter(([one]) => !values?.has(one)).map(([value, label]) => ({ value, label }));
}
