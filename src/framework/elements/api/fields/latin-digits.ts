import type { SyntheticEvent } from "react";
import { latinDigits } from "@/base-models/digits";

/**
 * Has digits of any script count as 0 to 9 in whatever is typed, pasted or filled in, before the field looks at it: its `onInputCapture`. A
 * password stays as it is typed, and so does a longer text.
 */
export function typeLatinDigits({ target }: SyntheticEvent): void {
  if (target instanceof HTMLInputElement && !target.autocomplete.endsWith("password")) rewrite(target, latinDigits(target.value));
}

/** Puts another text into a field as the browser does: React wouldn't notice a change by the element's own property. */
export function rewrite(input: HTMLInputElement, text: string): void {
  if (text === input.value) return;
  const place = input.selectionStart;
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!.call(input, text);
  if (place !== null) input.setSelectionRange(place, place);
}
