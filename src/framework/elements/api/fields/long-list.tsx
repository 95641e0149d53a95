import { type ComboboxParsedItem, type OptionsFilter, useComboboxContext } from "@mantine/core";
import type { FocusEvent, InputEvent, KeyboardEvent, MouseEvent, ReactNode } from "react";
import { withoutDirections } from "@/base-models/closed-text";
import { holds } from "@/base-models/holds";
import { nls } from "@/resources/nls/form";
import type { OptionValue } from "../display/options";
import { rewrite, tellInput, typePlainly } from "./typed-plainly";

/** The library sets `aria-expanded` only from the second time on that a list opens. */
const isOpen = (input: Element) => input.hasAttribute("data-expanded");

/** Around the input: an empty text looks for nothing, so the library's mark on the first option goes once that is set, and Enter takes none. */
function Search({ children }: { children: ReactNode }) {
  const { store } = useComboboxContext();
  return <div onInput={({ target }) => (target as HTMLInputElement).value || setTimeout(store.resetSelectedOption)}>{children}</div>;
}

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
  inputContainer: (input: ReactNode) => <Search>{input}</Search>,
};

/** The field in which somebody has typed since he came to it, or chose there. */
let typedIn: HTMLInputElement | undefined;

const named = (text: string) => withoutDirections(text).trim().toLowerCase();

/**
 * The same where one option is chosen. What stands in the field as it is left, or sends the form, is what counts: the only option of that name, or
 * none. The library would bring back what was chosen before, though its user has given that up.
 */
export function searchedFor<T extends { label: string; disabled?: boolean }>(
  options: readonly T[],
  chosen: T | null | undefined,
  choose: (option?: T) => void,
) {
  const take = (input: HTMLInputElement) => {
    const wasTypedIn = typedIn === input;
    typedIn = undefined;
    const text = named(input.value);
    if (!wasTypedIn || text === named(chosen?.label ?? "")) return;
    const [option, ...others] = options.filter(({ label, disabled }) => !disabled && named(label) === text);
    choose(others.length ? undefined : option);
  };
  return {
    ...searched,
    onInputCapture(event: InputEvent<HTMLInputElement>) {
      typePlainly(event);
      typedIn = event.currentTarget;
    },
    onKeyDown(event: KeyboardEvent<HTMLInputElement>) {
      searched.onKeyDown(event);
      if (event.key === "Enter" && !isOpen(event.currentTarget)) take(event.currentTarget);
    },
    onOptionSubmit() {
      // The library leaves there what was typed if the same is chosen again.
      if (typedIn && chosen) {
        rewrite(typedIn, chosen.label);
        tellInput(typedIn);
      }
      typedIn = undefined;
    },
    onBlurCapture: ({ currentTarget }: FocusEvent<HTMLInputElement>) => take(currentTarget),
  };
}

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
