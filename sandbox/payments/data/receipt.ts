/*
 * Builds the receipt for one payment from the payment itself, the account list for holders' names
 * and the purpose list for wording. It changes nothing, so the receipt shows the status that the
 * payment has at that moment.
 */
import { accounts } from "../../data/accounts";
import type { Paper } from "../../server/paper";
import { dayWritten, written } from "../../server/sheet";
import { kindNames, type Payment } from "./payments";
import { purposes } from "./purposes";

/**
 * Keyed by the payment's status type, so a new status without wording here fails to compile.
 */
const states: Record<Payment["status"], string> = {
  COM: "Paid",
  SNT: "On its way",
  TOT: "Not confirmed by the other bank yet",
  PVN: "Not paid yet",
  ERR: "Not paid",
};

/** The receipt that a payer can show to others. */
export function receiptOf(payment: Payment): Paper {
  const { amount, debitAmount, chargesAmount, debitAccountId, creditAccountId, bankDetails, otherDetails, purpose } = payment;
  const payer = accounts.find(({ id }) => id.value === debitAccountId.value)?.partyName;
  const own = accounts.find(({ id }) => id.value === creditAccountId?.value);
  // Names in the order win. If it has neither, the holder of the credited account is named, then
  // the transferValue, and failing that the text is empty.
  const payee = payment.payeeAccountName ?? payment.payeeNickName ?? own?.partyName ?? String(otherDetails?.transferValue ?? "");
  // A payment of 500 debited as 500 leaves the row for the debited amount undefined, while 500
  // debited as 512 fills it.
  return {
    title: "Payment Receipt",
    name: `Receipt ${payment.referenceNumber}`,
    main: [written(amount), `to ${payee}`],
    facts: [
      ["Status", states[payment.status]],
      ["Date", dayWritten(payment.valueDate)],
      ["Reference number", payment.referenceNumber],
      ["RRN", payment.rrn],
      ["UETR", payment.uetr],
      ["Paid by", payer],
      ["From account", debitAccountId.displayValue],
      ["Paid to", payee],
      ["To account", creditAccountId?.displayValue],
      ["Bank", bankDetails && [bankDetails.name, bankDetails.code].filter(Boolean).join(", ")],
      ["Kind", [kindNames[payment.transactionType], payment.network].filter(Boolean).join(", ")],
      ["Charges", chargesAmount && written(chargesAmount)],
      ["Taken from the account", debitAmount && debitAmount.amount !== amount.amount ? written(debitAmount) : undefined],
      ["Purpose", payment.otherPurposeText || purposes.find(({ code }) => code === purpose)?.description], // even if it's no longer offered
      ["Note", payment.remarks],
    ],
  };
}
