import { decimalsOf } from "@/base-models/local-currency";
import type { Amount } from "@/base-models/values";

/** What is said of an amount before and after its point. Dinars have thousandths, yen nothing. */
export function partsOf({ amount, currency }: Amount): { whole: number; part: number; fraction: string } {
  const decimals = decimalsOf(currency);
  const [whole = "", part = ""] = amount.toFixed(decimals).split(".");
  return { whole: Number(whole), part: Number(part), fraction: `${part}/${10 ** decimals}` };
}
