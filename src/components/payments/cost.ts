import { type Reading, reading } from "@/base-models/calls/reading";
import { format, formatCurrency } from "@/base-models/formatters";
import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { valueAsText } from "@/framework/elements/api/display/value";
import { fetchPaymentQuote, type PaymentQuote } from "@/records/payments";
import { nls } from "./payments-money-transfer/texts";

type Asked = Parameters<typeof fetchPaymentQuote>;

/** The cost of a payment if it differs from the amount, e.g. because of another currency. */
export type Cost = Reading<PaymentQuote | undefined, Asked>;
export const newCost = (): Cost => reading(fetchPaymentQuote);

/**
 * Formats an exchange rate, e.g. `KWD 0.002137`. So that users can check the cost, it can have more decimals than an amount: up to four or,
 * below 1, four significant digits.
 */
export function priceText(rate: number, currency: string): string {
  const price = Number(rate < 1 ? rate.toPrecision(4) : rate.toFixed(4));
  if (price === rounded(price, currency)) return formatCurrency(price, currency);
  const [whole, decimals = ""] = `${price}`.split(".");
  return formatCurrency(whole, currency, 2, 2).replace(/0+(?=\D*$)/, decimals);
}

/** Formats a payment's exchange rate. Banks may return it in either direction, so the two amounts show which currency it's in. */
export function costRateText(rate: number, paid: Amount, debited: Amount = paid): string {
  const price = debited.amount / paid.amount;
  const farFrom = (one: number) => Math.abs(Math.log(one / rate));
  return priceText(rate, farFrom(price) <= farFrom(1 / price) ? debited.currency : paid.currency);
}

/** Says what a payment costs, with its exchange rate and charges, e.g. “At the rate of ₹ 83.20 this costs $ 100.00.” */
export function costText({ amount, exchangeRate, chargesAmount, debitAmount }: PaymentQuote): string {
  const rate = exchangeRate && costRateText(exchangeRate, amount, debitAmount);
  const charges = chargesAmount?.amount ? valueAsText(chargesAmount) : undefined;
  const text = nls[!charges ? "costsByRate" : rate ? "costs" : "costsWithCharges"];
  return format(text, { rate, charges, total: valueAsText(debitAmount) });
}
