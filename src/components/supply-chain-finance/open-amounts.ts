import { localCurrency, sumOf, totalsOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { Invoice } from "@/records/supply-chain";
import { isInvoiceOutstanding } from "./reckoning";

/** What is open of some invoices in one of their currencies, and how many they are. */
interface Open {
  amount: Amount;
  count: number;
}

/** By currency, also where nothing is open any more. */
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
