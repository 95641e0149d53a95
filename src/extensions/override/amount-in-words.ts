import { toWords } from "to-words/en-IN";
import { toWords as international } from "to-words/en-US";
import type { Amount } from "@/base-models/values";
import { inReadersWords } from "@/resources/in-words/in-words";

/** Beyond a hundred crores people go on counting crores. */
const indian = (number: number): string => {
  const crores = Math.floor(number / 1e7);
  return crores ? [indian(crores), "Crore", number % 1e7 && toWords(number % 1e7)].filter(Boolean).join(" ") : toWords(number);
};

/** An amount as a cheque or receipt states it, in lakhs and crores or, by the format "INTERNATIONAL", in millions and billions. */
export function amountInWords(amount: number, currency: string, currencyFormat = ""): string {
  const say = currencyFormat === "INTERNATIONAL" ? international : indian;
  const words = (number: string) => say(Number(number)).replace(/(ty) (One|Two|Three|Four|Five|Six|Seven|Eight|Nine)\b/g, "$1-$2");
  const [whole = "", hundredths = ""] = Math.abs(amount).toFixed(2).split(".");
  const [unit, part] = currency === "INR" ? ["Rupees", `Paise ${words(hundredths)}`] : [currency, `${hundredths}/100`];
  const sum = `${unit} ${words(whole)}${Number(hundredths) ? ` and ${part}` : ""} Only`;
  return amount < 0 ? `Minus ${sum}` : sum;
}

/** An amount as its reader says it: in English where his language has no words of its own. */
export const inWords = (amount: Amount): string => inReadersWords(amount) ?? amountInWords(amount.amount, amount.currency);
