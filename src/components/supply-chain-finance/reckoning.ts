import { rounded, sumOf } from "@/base-models/money";
import type { Invoice, InvoiceFinance, NewInvoice } from "@/records/supply-chain";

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

/** How much of an accepted invoice a program finances at the most, and how much of that is left. */
export function financeableOf(
  { acceptanceAmount, outstandingAmount, financedAmount = 0, currency }: Invoice,
  percentage: number | null,
): { maximum: number; left: number } {
  const maximum = rounded(((acceptanceAmount ?? 0) * (percentage ?? 0)) / 100, currency);
  return { maximum, left: Math.max(0, sumOf([Math.min(maximum, outstandingAmount), -financedAmount], currency)) };
}

/**
 * What was lent on invoices so far, by their numbers, where their program finances so many per cent. Several that became one loan share it by what was
 * left to lend on each, so that nothing is left on any once all was lent. A loan in another currency tells nothing of that: the bank judges what is
 * left then.
 */
export function lentOn(finances: readonly InvoiceFinance[], percentage: number | null): Map<string, number> {
  const lent = new Map<string, number>();
  const turnOf = ({ financeDate, financeRefNo }: InvoiceFinance) => `${financeDate} ${financeRefNo}`;
  for (const { financeAmt, financeAmtCcy, invoiceList = [] } of [...finances].sort((a, b) => (turnOf(a) < turnOf(b) ? -1 : 1))) {
    const own = invoiceList.filter(({ currency }) => currency === financeAmtCcy);
    const left = own.map((one) => Math.max(0, financeableOf(one, percentage).maximum - (lent.get(one.invoiceRefNo) ?? 0)));
    // The program may have financed more when it was lent.
    const shares = left.some(Boolean) ? left : own.map(({ acceptanceAmount }) => acceptanceAmount ?? 0);
    const whole = shares.reduce((sum, share) => sum + share, 0);
    for (const [at, { invoiceRefNo }] of own.entries())
      if (whole) lent.set(invoiceRefNo, (lent.get(invoiceRefNo) ?? 0) + (financeAmt * shares[at]!) / whole);
  }
  return lent;
}
