import { observable } from "mobx";
import type { Amount } from "@/base-models/values";
import { isRupee } from "@/resources/bank";
import { locale } from "@/resources/bundle";
import { amountInWords } from "./english";
import { partsOf } from "./parts";

/** How a language says amounts. */
export interface InWords {
  /** A number, with what is counted if that is Indian money. */
  counted(number: number, noun?: "rupees" | "paise"): string;
  /** Between whole and part. */
  and: string;
  /** After the sum: nothing can be added to it. */
  only: string;
}

const languages = import.meta.glob<{ default: InWords }>("./languages/*.ts");

// English says it where a language has no words of its own, or they can't be had. What is shown before they have come is said anew then.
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

/** An amount as its reader says it: in English where his language has no words of its own. */
export function inWords(amount: Amount): string {
  const words = own.get();
  return words && amount.amount >= 0 ? sayAmount(amount, words) : amountInWords(amount.amount, amount.currency);
}
