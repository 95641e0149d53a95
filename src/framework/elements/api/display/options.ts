import type { Enumerated } from "@/base-models/calls/enumeration";
import { type ReadingState, rowsFrom } from "@/base-models/calls/reading";
import { nls as generic } from "@/resources/nls/generic";

export type OptionValue = string | number | boolean;

/** One of the app's own options, or an entry of an enumeration as the bank returns it. */
export type Option = SelectOption | { code: OptionValue; description?: string };

export type SelectOption = { value: OptionValue; label: string; disabled?: boolean; hint?: string };

/** Converts an option to one with a label. If the bank returns no description, the label is the code. */
export function toSelectOption(option: Option): SelectOption {
  const { label, ...rest } = "label" in option ? option : { value: option.code, label: option.description };
  return { ...rest, label: label ?? String(rest.value) };
}

/** Returns options made of texts by code: all of them, or only those for `codes`, in that order. */
export const optionsOf = <Code extends string>(
  texts: Readonly<Record<Code, string>>,
  codes = Object.keys(texts) as Code[],
): { value: Code; label: string }[] => codes.map((value) => ({ value, label: texts[value] }));

/**
 * Returns a function that replaces the bank's descriptions with the app's own texts, if there are any. The bank's may be in one language
 * only.
 */
export const reworded =
  (words: Readonly<Record<string, string>>) =>
  (entries: readonly Enumerated[]): { value: string; label: string }[] =>
    entries.map(({ code, description }) => ({ value: code, label: words[code] ?? description }));

export const yesNoOptions = optionsOf({ Y: generic.common.yes, N: generic.common.no });

/** Returns "Yes" or "No", or null if there is no answer. */
export const yesOrNo = (answer: boolean | null | undefined): string | null =>
  answer == null ? null : answer ? generic.common.yes : generic.common.no;

/** Options that are read from the bank, with their state: loading, loaded or failed. */
export type OptionsState = ReadingState<readonly Option[]>;

/** Derives the options of a field from a reading: `options={optionsFrom(vm.branches, branchOptions)}`. */
export const optionsFrom: <T>(found: ReadingState<T>, make: (value: T) => readonly Option[] | undefined) => OptionsState = rowsFrom;

/** Stands for options that are still loading. Until they have loaded, a code isn't shown, as it will have a label. */
export const awaited: readonly Option[] = [];

/**
 * Returns options for the labels of codes, from a reading: `options: labelsFrom(types)`. If the reading has failed, the codes themselves
 * are shown.
 */
export const labelsFrom = ({ value, busy }: { value?: readonly Option[]; busy: boolean }): readonly Option[] | undefined =>
  value ?? (busy ? awaited : undefined);
