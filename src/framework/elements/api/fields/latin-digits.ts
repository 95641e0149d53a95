import type { SyntheticEvent } from "react";
import { latinDigits } from "@/base-models/digits";

/**
 * Has digits of any script count as 0 to 9 in whatever is typed, pasted or filled in, before the field looks at it: its `onInputCapture`. A
 * password stays as it is typed, and so does a longer text.
 */
export function typeLatinDigits({ target }: SyntheticEvent): void {
  if (!(target instanceof HTMLInputElement) || target.autocomplete.endsWith("password")) return;
  const written = latinDigits(target.value);
  if (written === target.value) return;
  const place = target.selectionStart;
  // As the browser does it: React wouldn't notice a change by the element's own property.
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value")!.set!.call(target, written);
  if (place !== null) target.setSelectionRange(place, place);
}
