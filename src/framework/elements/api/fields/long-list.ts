import type { ComboboxParsedItem, OptionsFilter } from "@mantine/core";
import type { KeyboardEvent, MouseEvent } from "react";
import { withoutDirections } from "@/base-models/closed-text";
import { holds } from "@/base-models/holds";
import { nls } from "@/resources/nls/form";
import type { OptionValue } from "../display/options";

/** The library sets `aria-expanded` only from the second time on that a list opens. */
const isOpen = (input: Element) => input.hasAttribute("data-expanded");

/**
 * What a list that is searched by typing adds to the library's: Enter takes the first match, and never sends the form while the list is open. Who is
 * led to the field reads what is wrong there: the list would cover it, and what he is about to press.
 */
export const searched = {
  selectFirstOptionOnChange: true,
  openOnFocus: false,
  /** What is typed next takes the place of the present choice, as after a step there by the keyboard. */
  onClickCapture({ currentTarget: input }: MouseEvent<HTMLInputElement>) {
    if (!isOpen(input) && input.selectionStart === input.selectionEnd) input.select();
  },
  onKeyDown(event: KeyboardEvent) {
    if (event.key === "Enter" && isOpen(event.currentTarget)) event.preventDefault();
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

/** Those that read as what is typed, whatever unseen signs stand between the parts of a line. */
export function firstFound<T extends OptionValue>({ options, search }: Parameters<OptionsFilter<T>>[0]): ComboboxParsedItem<T>[] {
  const text = withoutDirections(search);
  const fits = ({ label }: { label: string }) => holds(withoutDirections(label), text);
  const found = options.map((one) => ("items" in one ? { ...one, items: one.items.filter(fits) } : one));
  return firstOptions(found.filter((one) => ("items" in one ? one.items.length : fits(one))));
}
