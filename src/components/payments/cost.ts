import { type Reading, reading } from "@/base-models/calls/reading";
import { format, formatCurrency } from "@/base-models/formatters";
import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { valueAsText } from "@/framework/elements/api/display/value";
import { fetchPaymentQuote, type PaymentQuote } from "@/records/payments";
import { nls } from "./payments-money-transfer/texts";

type Asked = Parameters<typeof fetchPaymentQuote>;

/** What a payment costs, where that isn't the amount itself. */
export type Cost = Reading<PaymentQuote | undefined, Asked>;
export const newCost = (): Cost => reading(fetchPaymentQuote);

/** The price of a currency. Amounts have few decimals; a small rate needs more to check the cost by it: four digits that count. */
export function priceText(rate: number, currency: string): string {
  const price = Number(rate < 1 ? rate.toPrecision(4) : rate.toFixed(4));
  if (price === rounded(price, currency)) return formatCurrency(price, currency);
  const [whole, decimals = ""] = `${price}`.split(".");
  return formatCurrency(whole, currency, 2, 2).replace(/0+(?=\D*$)/, decimals);
}

/** Banks tell how much of one currency the other costs, whichever of them is paid: the two amounts say which. */
export function costRateText(rate: number, paid: Amount, debited: Amount = paid): string {
  const price = debited.amount / paid.amount;
  const farFrom = (one: number) => Math.abs(Math.log(one / rate));
  return priceText(rate, farFrom(price) <= farFrom(1 / price) ? debited.currency : paid.currency);
}

/** What the payment costs, and why that isn't what arrives. */
export function costText({ amount, exchangeRate, chargesAmount, debitAmount }: PaymentQuote): string {
  const rate = exchangeRate && costRateText(exchangeRate, amount, debitAmount);
  const charges = chargesAmount?.amount ? valueAsText(chargesAmount) : undefined;
  const text = nls[!charges ? "costsByRate" : rate ? "costs" : "costsWithCharges"];
  return format(text, { rate, charges, total: valueAsText(debitAmount) });
}
