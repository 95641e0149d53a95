import { createAtom } from "mobx";
import { bidi } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";

/** Texts that distinguish accounts with the same masked number, by that number and the account's ID. */
const traits = new Map<string, Map<string, string>>();

/** Updates the numbers on the screen when another account with the same masked number is read. */
const learnt = createAtom("namesakes");

export function knowApart({ value, displayValue }: Identifier, trait: string): void {
  const namesakes = traits.get(displayValue) ?? new Map<string, string>();
  if (namesakes.get(value) === trait) return;
  traits.set(displayValue, namesakes.set(value, trait));
  if (namesakes.size > 1) learnt.reportChanged();
}

/** Returns the masked number. If another account has the same one, adds the text that distinguishes them. */
export function maskedNumberOf({ value, displayValue }: Identifier): string {
  learnt.reportObserved();
  const namesakes = traits.get(displayValue);
  const trait = namesakes && namesakes.size > 1 && namesakes.get(value);
  return trait ? bidi`${displayValue} (${trait})` : displayValue;
}
