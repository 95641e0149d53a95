import { decimalsOf } from "@/base-models/local-currency";
import type { Amount } from "@/base-models/values";

/** Splits an amount at its decimal point, to write it in words. Dinars have three decimals, yen have none. */
export function partsOf({ amount, currency }: Amount): { whole: number; part: number; fraction: string } {
  const decimals = decimalsOf(currency);
  const [whole = "", part = ""] = amount.toFixed(decimals).split(".");
  return { whole: Number(whole), part: Number(part), fraction: `${part}/${10 ** decimals}` };
}
