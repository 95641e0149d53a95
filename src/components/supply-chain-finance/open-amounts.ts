import { localCurrency, sumOf, totalsOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { Invoice } from "@/records/supply-chain";
import { isInvoiceOutstanding } from "./reckoning";

/** The outstanding total of some invoices in one currency, and their number. */
interface Open {
  amount: Amount;
  count: number;
}

/** Returns the outstanding amounts by currency, including currencies in which nothing is outstanding any more. */
export const openOf = (invoices: readonly Invoice[]): Open[] =>
  totalsOf(invoices.map((one) => ({ amount: isInvoiceOutstanding(one) ? one.outstandingAmount : 0, currency: one.currency }))).map(
    (amount) => ({
      amount,
      count: invoices.filter((one) => one.currency === amount.currency && isInvoiceOutstanding(one)).length,
    }),
  );

export const openInLocal = (invoices: readonly Invoice[]): number =>
  sumOf(
    invoices.filter(isInvoiceOutstanding).map(({ localCurrencyEquivalentOutstandingAmount }) => localCurrencyEquivalentOutstandingAmount),
    localCurrency(),
  );
