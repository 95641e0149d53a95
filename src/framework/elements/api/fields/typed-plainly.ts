import type { SyntheticEvent } from "react";
import { withoutDirections } from "@/base-models/closed-text";

/** Returns the value of a digit in any script. Unicode lists the ten digits of each script in order. */
function figureOf(digit: string): number {
  const code = digit.codePointAt(0)!;
  let zero = code;
  while (/\p{Nd}/u.test(String.fromCodePoint(zero - 1))) zero--;
  return (code - zero) % 10;
}

/**
 * Converts digits such as ५०० or ٥٠٠ to 0–9, and Arabic decimal and group separators to point and comma. Keyboards type the digits of their
 * own script, but the bank accepts only 0 to 9.
 */
const latinDigits = (text: string): string =>
  text
    .replace(/(?!\d)\p{Nd}/gu, (digit) => `${figureOf(digit)}`)
    .replaceAll("٫", ".")
    .replaceAll("٬", ",");

/**
 * Cleans up what is typed, pasted or filled in, before the field reads it. Fields use it as `onInputCapture`. Digits of any script become 0
 * to 9. Direction marks are removed: numbers and names that were copied from chats or contacts contain them, and the user couldn't see why
 * the field refuses the entry. In a one-time code, spaces are removed, too, as an SMS may contain some. Text areas are left unchanged.
 */
export function normalizeInput({ target, nativeEvent }: SyntheticEvent): void {
  if ((nativeEvent as InputEvent).isComposing) return;
  if (!(target instanceof HTMLInputElement)) return;
  const text = withoutDirections(latinDigits(target.value));
  rewrite(target, target.autocomplete === "one-time-code" ? text.replace(/\s/g, "") : text);
}

/** Replaces a field's text as the browser does. React wouldn't notice a change by the element's own `value` property. */
function rewrite(input: HTMLInputElement, text: string): void {
  if (text === input.value) return;
  const place = input.selectionStart === null ? null : Math.max(0, input.selectionStart + text.length - input.value.length);
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!.call(input, text);
  if (place !== null) input.setSelectionRange(place, place);
}

/**
 * True if a field reformats what is typed, such as a number or a grouped code. A code with a box for each digit isn't reformatted, and its
 * form may be sent with the last digit.
 */
const isRewriting = ({ type, inputMode, autocomplete, value }: HTMLInputElement) =>
  type === "tel" ? autocomplete === "tel-national" || /\D/.test(value) : ["numeric", "decimal", "text"].includes(inputMode);

/** Makes React read an element's text again. */
const tellInput = (input: HTMLInputElement) => input.dispatchEvent(new Event("input", { bubbles: true }));

// If a field reformatted text that the keyboard is still composing, a 5 would appear twice. So these fields get the text only once it's
// composed.
window.addEventListener(
  "input",
  (event) => {
    const isEarly = (event as InputEvent).isComposing && event.target instanceof HTMLInputElement && isRewriting(event.target);
    if (isEarly) event.stopImmediatePropagation();
  },
  true,
);
window.addEventListener("compositionend", ({ target }) => {
  if (target instanceof HTMLInputElement) tellInput(target);
});
// If the user presses Enter before that, the form is sent with what the fields know. So they get the text first. With key code 229, the
// keyboard uses Enter only to end the composition, and the form isn't sent.
window.addEventListener(
  "keydown",
  (event) => {
    if (event.key !== "Enter" || !event.isComposing || !(event.target instanceof HTMLInputElement)) return;
    if (event.keyCode === 229) event.stopImmediatePropagation();
    else tellInput(event.target);
  },
  true,
);
