import { observable } from "mobx";
import type { Amount } from "@/base-models/values";
import { isRupee } from "@/resources/bank";
import { locale } from "@/resources/bundle";
import { amountInWords } from "./english";
import { partsOf } from "./parts";

/** How a language writes amounts in words. */
export interface InWords {
  /** Writes a number in words, followed by "rupees" or "paise" if that is given. */
  counted(number: number, noun?: "rupees" | "paise"): string;
  /** The text between the whole amount and the fraction. */
  and: string;
  /** The text after an amount, such as "only", so that nothing can be added to it. */
  only: string;
}

const languages = import.meta.glob<{ default: InWords }>("./languages/*.ts");

// English is used if a language has no words of its own or they can't be loaded, and until they have loaded. Amounts that are already shown
// then change.
const own = observable.box<InWords | undefined>(undefined, { deep: false });
languages[`./languages/${locale().split("-")[0]}.ts`]?.().then(
  ({ default: words }) => own.set(words),
  () => {},
);

export function sayAmount(amount: Amount, { counted, and, only }: InWords): string {
  const { whole, part, fraction } = partsOf(amount);
  const sum = isRupee(amount.currency)
    ? [(whole || !part) && counted(whole, "rupees"), part && counted(part, "paise")]
    : [`${amount.currency} ${counted(whole)}`, part && fraction];
  return sum.filter(Boolean).join(and) + only;
}

/** Writes an amount in the words of the user's language. In English if there are none, or if the amount is negative. */
export function inWords(amount: Amount): string {
  const words = own.get();
  return words && amount.amount >= 0 ? sayAmount(amount, words) : amountInWords(amount.amount, amount.currency);
}
