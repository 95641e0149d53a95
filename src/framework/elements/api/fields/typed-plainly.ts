import type { SyntheticEvent } from "react";
import { withoutDirections } from "@/base-models/closed-text";

/** Each script's ten digits follow each other. */
function figureOf(digit: string): number {
  const code = digit.codePointAt(0)!;
  let zero = code;
  while (/\p{Nd}/u.test(String.fromCodePoint(zero - 1))) zero--;
  return (code - zero) % 10;
}

/** Keyboards write the digits of their language's script, ५०० or ٥٠٠, some with a point and a comma of their own. The bank knows 0 to 9. */
const latinDigits = (text: string): string =>
  text
    .replace(/(?!\d)\p{Nd}/gu, (digit) => `${figureOf(digit)}`)
    .replaceAll("٫", ".")
    .replaceAll("٬", ",");

/**
 * Has digits of any script count as 0 to 9, and signs of direction as nothing, in whatever is typed, pasted or filled in, before the field looks at
 * it: its `onInputCapture`. Numbers and names bring such signs along from chats and lists of contacts, and nobody sees what a field has against them.
 * What was sent as a code is pasted without the blanks that an SMS groups it by. A longer text stays as it is typed.
 */
export function normalizeInput({ target, nativeEvent }: SyntheticEvent): void {
  if ((nativeEvent as InputEvent).isComposing) return;
  if (!(target instanceof HTMLInputElement)) return;
  const text = withoutDirections(latinDigits(target.value));
  rewrite(target, target.autocomplete === "one-time-code" ? text.replace(/\s/g, "") : text);
}

/** Puts another text into a field as the browser does: React wouldn't notice a change by the element's own property. */
function rewrite(input: HTMLInputElement, text: string): void {
  if (text === input.value) return;
  const place = input.selectionStart === null ? null : Math.max(0, input.selectionStart + text.length - input.value.length);
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!.call(input, text);
  if (place !== null) input.setSelectionRange(place, place);
}

/** Whether a field writes anew what is typed: numbers, and codes in groups. One in boxes keeps its digits, and may be sent with the last. */
const isRewriting = ({ type, inputMode, autocomplete, value }: HTMLInputElement) =>
  type === "tel" ? autocomplete === "tel-national" || /\D/.test(value) : ["numeric", "decimal", "text"].includes(inputMode);

/** Has React look at an element's text. */
const tellInput = (input: HTMLInputElement) => input.dispatchEvent(new Event("input", { bubbles: true }));

// Written anew while a keyboard still composes it, a 5 would be there twice. Such fields learn of it once it is composed.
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
// Enter may come before that, and sends what the fields know. One that the keyboard takes for itself (229) only ends what it composes.
window.addEventListener(
  "keydown",
  (event) => {
    if (event.key !== "Enter" || !event.isComposing || !(event.target instanceof HTMLInputElement)) return;
    if (event.keyCode === 229) event.stopImmediatePropagation();
    else tellInput(event.target);
  },
  true,
);
