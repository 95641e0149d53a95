import { reaction } from "mobx";
import { format, formatCurrency } from "@/framework/base-models/formatters";
import { localCurrency } from "@/framework/base-models/money";
import { type Reading, reading } from "@/framework/elements/api/calls/reading";
import { textOf } from "@/framework/elements/api/display/value";
import { fetchPaymentQuote, type PaymentQuote } from "@/records/payments";
import { nls } from "./texts";

type Asked = Parameters<typeof fetchPaymentQuote>;

/** What a payment costs, where that isn't the amount itself. */
export type Cost = Reading<PaymentQuote, Asked>;
export const newCost = (): Cost => reading(fetchPaymentQuote);

/** Asks anew when what was entered changes. Returns how to end it. */
export const followCost = (cost: Cost, asked: () => Asked | undefined): (() => void) =>
  reaction(asked, (now) => (now ? cost.read(...now) : cost.clear()), { fireImmediately: true, delay: 200 });

/** Rates are told in rupees wherever these are paid or received. */
export const rateText = (rate: number, currency: string, from = currency): string =>
  formatCurrency(rate, currency === localCurrency() ? localCurrency() : from);

/** What the payment costs, and why that isn't what arrives. */
export function costText({ exchangeRate, chargesAmount, debitAmount }: PaymentQuote, currency: string): string {
  const rate = exchangeRate && rateText(exchangeRate, currency, debitAmount.currency);
  const charges = chargesAmount && textOf(chargesAmount);
  const text = nls[!charges ? "costsByRate" : rate ? "costs" : "costsWithCharges"];
  return format(text, { rate, charges, total: textOf(debitAmount) });
}
