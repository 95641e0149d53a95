import type { Enumerated } from "@/base-models/calls/enumeration";
import { type ReadingState, rowsFrom } from "@/base-models/calls/reading";
import { nls } from "@/resources/nls/generic";

export type OptionValue = string | number | boolean;

/** An option of the app's own, or an entry of an enumeration as the server sends it. */
export type Option = SelectOption | { code: OptionValue; description?: string };

export type SelectOption = { value: OptionValue; label: string; disabled?: boolean; hint?: string };

/** What the bank has no words for is called by its code. */
export function toSelectOption(option: Option): SelectOption {
  const { label, ...rest } = "label" in option ? option : { value: option.code, label: option.description };
  return { ...rest, label: label ?? String(rest.value) };
}

/** Texts by code as options: all of them, or those of some codes in their order. */
export const optionsOf = <Code extends string>(
  texts: Readonly<Record<Code, string>>,
  codes = Object.keys(texts) as Code[],
): { value: Code; label: string }[] => codes.map((value) => ({ value, label: texts[value] }));

/** Entries of the bank's in the app's own words, where it has some: the bank may know them in one language only. */
export const reworded =
  (words: Readonly<Record<string, string>>) =>
  (entries: readonly Enumerated[]): { value: string; label: string }[] =>
    entries.map(({ code, description }) => ({ value: code, label: words[code] ?? description }));

export const yesNoOptions = optionsOf({ Y: nls.common.yes, N: nls.common.no });

/** An answer in words; nothing where none was given. */
export const yesOrNo = (answer: boolean | null | undefined): string | null =>
  answer == null ? null : answer ? nls.common.yes : nls.common.no;

/** A list that is read from the bank, as fields take it: on its way, there, or failed. */
export type OptionsState = ReadingState<readonly Option[]>;

/** The options that are made of what was read: `options={optionsFrom(vm.branches, branchOptions)}`. */
export const optionsFrom: <T>(found: ReadingState<T>, make: (value: T) => readonly Option[] | undefined) => OptionsState = rowsFrom;

/** Options that are still on their way: a code that they will word isn't shown until then. */
export const awaited: readonly Option[] = [];

/** The words for codes that a reading brings: `options: labelsFrom(types)`. Where it has failed, the codes themselves are shown. */
export const labelsFrom = ({ value, busy }: { value?: readonly Option[]; busy: boolean }): readonly Option[] | undefined =>
  value ?? (busy ? awaited : undefined);
