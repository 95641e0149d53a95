import type { DashboardContext } from "@/framework/dashboard-context";
import type { Instruction, Payment } from "@/records/payments";
import type { Favourite } from "./favorites/model";
import type { Way } from "./payments";

/** The initial values of a payment form if an earlier payment is repeated. */
export type Again = Partial<Favourite> & { bankCode?: string; network?: string; dealNumber?: string };

/**
 * Opens the form for a payment or instruction again, filled in with the same details. `repeat` selects a repeated transfer, which isn't
 * available for demand drafts.
 */
export function payAgain(dashboard: DashboardContext, order: Payment | Instruction, repeat = false): Promise<void> {
  const { transactionType, payeeId, amount } = order;
  const transferObject: Again = {
    transactionType,
    payeeId,
    accountName: order.payeeAccountName,
    creditAccountId: order.creditAccountId?.value,
    creditAccountDisplayValue: order.creditAccountId?.displayValue,
    bankCode: order.bankDetails?.code,
    network: order.network,
    otherDetails: order.otherDetails,
    debitAccountId: order.debitAccountId.value,
    amount: amount.amount,
    currency: amount.currency,
    purpose: order.purpose,
    otherPurposeText: order.otherPurposeText,
    charges: order.charges,
    dealNumber: order.dealNumber,
    remarks: order.remarks,
  };
  if (!transactionType.endsWith("DRAFT")) return dashboard.loadComponent("payments-money-transfer", { transferObject, repeat });
  return dashboard.loadComponent(payeeId ? "issue-demand-draft" : "adhoc-draft", transferObject);
}

/** Returns a function that opens the form for a payment again by the payment's ID. */
export const payAgainBy =
  (way: Way) =>
  async (dashboard: DashboardContext, { paymentId }: { paymentId: string }): Promise<void> => {
    const { fetchPayment } = await import("./payments");
    return payAgain(dashboard, await fetchPayment(way, paymentId));
  };
