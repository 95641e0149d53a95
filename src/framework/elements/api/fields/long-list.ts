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

/** More aren't shown at once. */
const most = 200;

/** The options that match, as many as can be looked through. */
export const firstFound = <T extends OptionValue>(asked: Parameters<OptionsFilter<T>>[0]): ComboboxParsedItem<T>[] => {
  const found = defaultOptionsFilter(asked) as ComboboxParsedItem<T>[];
  return found.length > most ? [...found.slice(0, most), notShown as ComboboxParsedItem<T>] : found;
};
