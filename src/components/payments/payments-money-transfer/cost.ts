import { reaction } from "mobx";
import { format, formatCurrency, formatNumber } from "@/framework/base-models/formatters";
import { localCurrency, rounded } from "@/framework/base-models/money";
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

/** Rates are told in rupees wherever these are paid or received. Amounts have two decimals; a small rate needs more to check the cost by it. */
export function rateText(rate: number, currency: string, from = currency): string {
  const told = currency === localCurrency() ? localCurrency() : from;
  return rate === rounded(rate) ? formatCurrency(rate, told) : `${told} ${formatNumber(rate, "decimal", 4)}`;
}

/** What the payment costs, and why that isn't what arrives. */
export function costText({ exchangeRate, chargesAmount, debitAmount }: PaymentQuote, currency: string): string {
  const rate = exchangeRate && rateText(exchangeRate, currency, debitAmount.currency);
  const charges = chargesAmount?.amount ? textOf(chargesAmount) : undefined;
  const text = nls[!charges ? "costsByRate" : rate ? "costs" : "costsWithCharges"];
  return format(text, { rate, charges, total: textOf(debitAmount) });
}
