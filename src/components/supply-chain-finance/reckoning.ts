import { rounded, sumOf } from "@/base-models/money";
import type { Invoice, InvoiceFinance, NewInvoice } from "@/records/supply-chain";

const openInvoices = ["Raised", "Financed", "Accepted", "Partially Financed"];

const openPayments = ["Unpaid", "Partially Paid", "Overdue"];

/** True if at least a part of an invoice is still to be paid. */
export const isInvoiceOutstanding = ({ invoiceStatus, paymentStatus }: Pick<Invoice, "invoiceStatus" | "paymentStatus">): boolean =>
  openInvoices.includes(invoiceStatus) && openPayments.includes(paymentStatus);

type Reckoned = Pick<NewInvoice, "discountAmount" | "taxAmount" | "totalInvoiceAmount">;

/**
 * Calculates discount, tax and total. Tax is charged on the amount after the discount. The total is the sum of the rounded amounts, as the
 * user sees them.
 */
export function reckonInvoice({ amount, discountPercentage, taxPercentage, currency = "" }: Partial<NewInvoice>): Reckoned {
  const base = amount ?? 0;
  const discountAmount = ((discountPercentage ?? 0) * base) / 100;
  const taxAmount = ((taxPercentage ?? 0) * (base - discountAmount)) / 100;
  return { discountAmount, taxAmount, totalInvoiceAmount: sumOf([base, -discountAmount, taxAmount], currency) };
}

/** Returns how much of an accepted invoice a program finances at most, and how much of that is left. */
export function financeableOf(
  { acceptanceAmount, outstandingAmount, financedAmount = 0, currency }: Invoice,
  percentage: number | null,
): { maximum: number; left: number } {
  const maximum = rounded(((acceptanceAmount ?? 0) * (percentage ?? 0)) / 100, currency);
  return { maximum, left: Math.max(0, sumOf([Math.min(maximum, outstandingAmount), -financedAmount], currency)) };
}

/**
 * Returns the amounts that were lent on invoices so far, by invoice reference. `percentage` is the share that their program finances.
 *
 * A loan on several invoices is divided in proportion to what was left to lend on each, so that nothing is left on any of them once the
 * maximum was lent. Loans in another currency than the invoice are ignored: the bank then decides how much is left.
 */
export function lentOn(finances: readonly InvoiceFinance[], percentage: number | null): Map<string, number> {
  const lent = new Map<string, number>();
  const turnOf = ({ financeDate, financeRefNo }: InvoiceFinance) => `${financeDate} ${financeRefNo}`;
  for (const { financeAmt, financeAmtCcy, invoiceList = [] } of [...finances].sort((a, b) => (turnOf(a) < turnOf(b) ? -1 : 1))) {
    const own = invoiceList.filter(({ currency }) => currency === financeAmtCcy);
    const left = own.map((one) => Math.max(0, financeableOf(one, percentage).maximum - (lent.get(one.invoiceRefNo) ?? 0)));
    // If nothing was left, the program may have financed a larger share at that time. The loan is then divided by the accepted amounts.
    const shares = left.some(Boolean) ? left : own.map(({ acceptanceAmount }) => acceptanceAmount ?? 0);
    const whole = shares.reduce((sum, share) => sum + share, 0);
    for (const [at, { invoiceRefNo }] of own.entries())
      if (whole) lent.set(invoiceRefNo, (lent.get(invoiceRefNo) ?? 0) + (financeAmt * shares[at]!) / whole);
  }
  return lent;
}
