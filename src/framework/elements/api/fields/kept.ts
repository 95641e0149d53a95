import { useContext, useLayoutEffect, useState } from "react";
import { format } from "@/base-models/formatters";
import { nls } from "@/resources/nls/form";
import type { OptionValue, SelectOption } from "../display/options";
import { type FieldProps, fieldValue, nothingLike } from "./field-state";
import { Choosing } from "./validation-group";

/** What a field has offered last, and what it held then. */
interface Offer {
  values: ReadonlySet<OptionValue>;
  chosen: readonly OptionValue[];
  kept: ReadonlyMap<OptionValue, string>;
}

/** By record and member: a field goes, and comes back, with its form. */
const offers = new WeakMap<object, Map<string, Offer>>();

/** What was chosen once, and isn't offered any more. */
export const asWithdrawn = (option: string): string => format(nls.options.withdrawn, { option });

export interface Keeping<T> {
  /** What the record calls its choice, to be read where that isn't offered any more. Without a name it's called by its code. */
  storedLabel?: (value: T) => string | null | undefined;
}

/**
 * What a field holds though it isn't offered any more, to stand before its options. That is what its form began with: a record, a draft or a request
 * that was sent back. It stays, and is sent, until the user chooses another.
 *
 * What lost its options only afterwards goes: something that they depend on was changed in the form, as a branch is above its cities. `next` may take
 * its place. Options that were only added, or that are still on their way (undefined), change nothing.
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
  /** None of them is the same: what they depend on has changed. Where only some are gone, what wasn't among them before isn't touched. */
  const isAnother = !!values && !!last?.values.size && [...last.values].every((one) => !values.has(one));
  const isLost = (one: OptionValue) =>
    !!values && !!last && !disabled && !readOnly && !values.has(one) && last.chosen.includes(one) && (isAnother || last.values.has(one));
  /** With their names: what the user has chosen another for is called as it was then. */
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
