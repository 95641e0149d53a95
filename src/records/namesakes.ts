import { createAtom } from "mobx";
import { bidi } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";

/** What tells accounts apart whose masked numbers are the same, by that number and the account's id. */
const traits = new Map<string, Map<string, string>>();

/** What is on the screen already learns of a namesake that is read later. */
const learnt = createAtom("namesakes");

export function knowApart({ value, displayValue }: Identifier, trait: string): void {
  const namesakes = traits.get(displayValue) ?? new Map<string, string>();
  if (namesakes.get(value) === trait) return;
  traits.set(displayValue, namesakes.set(value, trait));
  if (namesakes.size > 1) learnt.reportChanged();
}

/** The masked number, with what tells the account from another one of the same. */
export function maskedNumberOf({ value, displayValue }: Identifier): string {
  learnt.reportObserved();
  const namesakes = traits.get(displayValue);
  const trait = namesakes && namesakes.size > 1 && namesakes.get(value);
  return trait ? bidi`${displayValue} (${trait})` : displayValue;
}
