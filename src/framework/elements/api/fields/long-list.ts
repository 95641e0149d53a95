import { type ComboboxParsedItem, defaultOptionsFilter, type OptionsFilter } from "@mantine/core";
import type { KeyboardEvent } from "react";
import { nls } from "@/resources/nls/form";
import type { OptionValue } from "../display/options";

/** What a list that is searched by typing adds to the library's: Enter takes the first match, and never sends the form while the list is open. */
export const searched = {
  selectFirstOptionOnChange: true,
  onKeyDown(event: KeyboardEvent) {
    if (event.key === "Enter" && event.currentTarget.getAttribute("aria-expanded") === "true") event.preventDefault();
  },
};

/** Stands below the options that are shown where there are others. */
export const notShown = {
  value: "others",
  disabled: true,
  get label() {
    return nls.options.others;
  },
};

/** More aren't shown at once, alone or in a group. */
const most = 200;

/** Of the options that match as many as can be looked through. */
export function firstOptions<T extends OptionValue>(found: ComboboxParsedItem<T>[]): ComboboxParsedItem<T>[] {
  const first = found.slice(0, most).map((one) => ("items" in one ? { ...one, items: one.items.slice(0, most) } : one));
  const isWhole = found.length <= most && found.every((one) => !("items" in one) || one.items.length <= most);
  return isWhole ? found : [...first, notShown as ComboboxParsedItem<T>];
}

export const firstFound = <T extends OptionValue>(asked: Parameters<OptionsFilter<T>>[0]): ComboboxParsedItem<T>[] =>
  firstOptions(defaultOptionsFilter(asked) as ComboboxParsedItem<T>[]);
