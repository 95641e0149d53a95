import { rounded, sumOf } from "@/base-models/money";
import type { Invoice, NewInvoice } from "@/records/supply-chain";

const openInvoices = ["Raised", "Financed", "Accepted", "Partially Financed"];

const openPayments = ["Unpaid", "Partially Paid", "Overdue"];

/** Whether something of an invoice is still to be paid. */
export const isInvoiceOutstanding = ({ invoiceStatus, paymentStatus }: Pick<Invoice, "invoiceStatus" | "paymentStatus">): boolean =>
  openInvoices.includes(invoiceStatus) && openPayments.includes(paymentStatus);

type Reckoned = Pick<NewInvoice, "discountAmount" | "taxAmount" | "totalInvoiceAmount">;

/** Tax is charged on what the discount leaves. The total, which somebody pays, is what the amounts come to as they are shown. */
export function reckonInvoice({ amount, discountPercentage, taxPercentage, currency = "" }: Partial<NewInvoice>): Reckoned {
  const base = amount ?? 0;
  const discountAmount = ((discountPercentage ?? 0) * base) / 100;
  const taxAmount = ((taxPercentage ?? 0) * (base - discountAmount)) / 100;
  return { discountAmount, taxAmount, totalInvoiceAmount: sumOf([base, -discountAmount, taxAmount], currency) };
}

/**
 * How much of an accepted invoice a program finances at the most, and how much of that is left: nothing for sure of one that is financed in
 * part, where the bank doesn't tell how much that was.
 */
export function financeableOf(
  { acceptanceAmount, outstandingAmount, invoiceStatus, financedAmount, currency }: Invoice,
  percentage: number | null,
): { maximum: number; left: number } {
  const maximum = rounded(((acceptanceAmount ?? 0) * (percentage ?? 0)) / 100, currency);
  const financed = financedAmount ?? (invoiceStatus === "Accepted" ? 0 : maximum);
  return { maximum, left: Math.max(0, sumOf([Math.min(maximum, outstandingAmount), -financed], currency)) };
}
