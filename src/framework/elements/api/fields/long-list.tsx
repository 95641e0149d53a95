import { type ComboboxParsedItem, type OptionsFilter, useComboboxContext } from "@mantine/core";
import {
  type FocusEvent,
  type InputEvent,
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { withoutDirections } from "@/base-models/closed-text";
import { holds } from "@/base-models/holds";
import { nls } from "@/resources/nls/form";
import type { OptionValue } from "../display/options";
import { rewrite, tellInput, typePlainly } from "./typed-plainly";

/** The library sets `aria-expanded` only from the second time on that a list opens. */
const isOpen = (input: Element) => input.hasAttribute("data-expanded");

interface SearchProps {
  /** The value of the one option that is called like this. */
  find?: (text: string) => OptionValue | undefined;
  /** The input. */
  children: ReactNode;
}

/**
 * Corrects which option Enter takes, until the arrow keys choose one: after each entry the library marks the first that it shows. Where nothing is looked
 * for, none is meant, and a whole name means its option.
 */
function Search({ find, children }: SearchProps) {
  const { store } = useComboboxContext();
  const hasMoved = useRef(false);
  const mark = (input: HTMLInputElement) => {
    if (hasMoved.current || !isOpen(input) || input.readOnly) return; // a short list isn't searched
    if (!input.value) return store.resetSelectedOption();
    const wanted = `${find?.(input.value)}`;
    const options = document.getElementById(input.getAttribute("aria-controls") ?? "")?.querySelectorAll("[data-combobox-option]") ?? [];
    const at = [...options].findIndex((option) => option.getAttribute("value") === wanted);
    if (at >= 0) store.selectOption(at);
  };
  return (
    <div
      onInput={({ target }) => {
        hasMoved.current = false;
        setTimeout(() => mark(target as HTMLInputElement)); // once the library has
      }}
      onKeyDownCapture={({ key, target }) => {
        if (key === "ArrowDown" || key === "ArrowUp") hasMoved.current = true;
        if (key === "Enter" && target instanceof HTMLInputElement) mark(target);
      }}
    >
      {children}
    </div>
  );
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
 * none. The library would bring back what was chosen before, though its user has given that up. Outside of a form, where nothing is sent, it may.
 *
 * A list that is too short to be searched has the `inputContainer`, too: more options may come once its user is there, and another frame around the
 * input would take the focus from him.
 */
export function searchedFor<T extends { value: OptionValue; label: string; disabled?: boolean }>(
  options: readonly T[],
  chosen: T | null | undefined,
  choose: (option?: T) => void,
) {
  const find = (text: string) => {
    if (chosen && named(text) === named(chosen.label)) return chosen;
    const [option, ...others] = options.filter(({ label, disabled }) => !disabled && named(label) === named(text));
    return others.length ? undefined : option;
  };
  const take = (input: HTMLInputElement) => {
    if (typedIn !== input) return;
    typedIn = undefined;
    const option = find(input.value);
    if (option ? option !== chosen : input.form && (chosen || input.value)) choose(option);
  };
  return {
    ...searched,
    onInputCapture(event: InputEvent<HTMLInputElement>) {
      typePlainly(event);
      typedIn = event.currentTarget;
    },
    onKeyDown(event: KeyboardEvent<HTMLInputElement>) {
      searched.onKeyDown(event);
      // Before the next field has the focus: the choice may change that.
      if (event.key === "Tab" || (event.key === "Enter" && !isOpen(event.currentTarget))) take(event.currentTarget);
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
    inputContainer: (input: ReactNode) => <Search find={(text) => find(text)?.value}>{input}</Search>,
  };
}

/**
 * Whether a needed choice was given up by typing something else. What depends on it stays until another one is made, but the form isn't sent: not all who
 * hear of a needed choice know that there may be none.
 */
export function useGivenUp<T>(value: T, isNeeded: boolean, leaveOut: () => void): [boolean, (is: boolean) => void] {
  const [given, setGiven] = useState<{ value: T }>();
  const isGivenUp = !!given && given.value === value;
  // Once none is needed any more, it goes.
  useLayoutEffect(() => {
    if (!isGivenUp || isNeeded) return;
    setGiven(undefined);
    leaveOut();
  });
  return [isGivenUp, (is) => setGiven(is ? { value } : undefined)];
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
