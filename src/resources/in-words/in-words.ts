import type { Amount } from "@/base-models/values";
import { locale } from "@/resources/bundle";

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

// English says it where a language has no words of its own, or they can't be had.
const own = await languages[`./languages/${locale().split("-")[0]}.ts`]?.().catch(() => undefined);

export function sayAmount({ amount, currency }: Amount, { counted, and, only }: InWords): string {
  const [whole, part] = amount.toFixed(2).split(".").map(Number) as [number, number];
  const isIndian = currency === "INR";
  const sum = isIndian
    ? [(whole || !part) && counted(whole, "rupees"), part && counted(part, "paise")]
    : [`${currency} ${counted(whole)}`, part && `${String(part).padStart(2, "0")}/100`];
  return sum.filter(Boolean).join(and) + only;
}

/** An amount in the user's own words, if they aren't English. */
export const inReadersWords = (amount: Amount): string | undefined =>
  own && amount.amount >= 0 ? sayAmount(amount, own.default) : undefined;
