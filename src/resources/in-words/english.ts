import { toWords } from "to-words/en-IN";
import { toWords as international } from "to-words/en-US";
import { inLakhs } from "@/base-models/local-currency";
import { isRupee } from "@/resources/bank";
import { partsOf } from "./parts";

/** Above a hundred crores, the crores are counted in the same way, e.g. "Two Lakh Crore". */
const indian = (number: number): string => {
  const crores = Math.floor(number / 1e7);
  return crores ? [indian(crores), "Crore", number % 1e7 && toWords(number % 1e7)].filter(Boolean).join(" ") : toWords(number);
};

/**
 * Writes an amount in words, as on a cheque or receipt: in lakhs and crores or, with the format "INTERNATIONAL", in millions and billions.
 */
export function amountInWords(amount: number, currency: string, currencyFormat = inLakhs(currency) ? "" : "INTERNATIONAL"): string {
  const say = currencyFormat === "INTERNATIONAL" ? international : indian;
  const words = (number: number) => say(number).replace(/(ty) (One|Two|Three|Four|Five|Six|Seven|Eight|Nine)\b/g, "$1-$2");
  const { whole, part, fraction } = partsOf({ amount: Math.abs(amount), currency });
  const [unit, rest] = isRupee(currency) ? ["Rupees", `Paise ${words(part)}`] : [currency, fraction];
  const sum = `${unit} ${words(whole)}${part ? ` and ${rest}` : ""} Only`;
  return amount < 0 ? `Minus ${sum}` : sum;
}
