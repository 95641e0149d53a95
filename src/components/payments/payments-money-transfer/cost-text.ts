import { format, formatCurrency } from "@/framework/base-models/formatters";
import { textOf } from "@/framework/elements/api/display/value";
import { local, type Quote } from "../payments";
import { nls } from "./texts";

/** What the payment costs, and why that isn't what arrives. Rates are told in rupees wherever these are paid or received. */
export function costText({ exchangeRate, chargesAmount, debitAmount }: Quote, currency: string): string {
  const rate = exchangeRate && formatCurrency(exchangeRate, currency === local ? local : debitAmount.currency);
  const charges = chargesAmount && textOf(chargesAmount);
  const text = nls[!charges ? "costsByRate" : rate ? "costs" : "costsWithCharges"];
  return format(text, { rate, charges, total: textOf(debitAmount) });
}
