/*
 * Builds what the user sees after a decision on one invoice: a message, the invoice's details with
 * the comments, and links to continue with. The decision determines both the message and the role
 * in which the list of invoices opens next.
 */
import type { Confirmation, OutcomeText } from "@/framework/elements/api/confirm-screen/confirmation";
import type { Invoice, InvoiceDecision, SupplyRole } from "@/records/supply-chain";
import { confirmedRows } from "../decisions";
import { overview } from "../follow-ups";
import { nls } from "./texts";

/**
 * The Record type makes the compiler demand a message for every decision, including any that is
 * added later.
 */
const messages: Record<InvoiceDecision, string> = {
  ACCEPTED: nls.acceptConfirmMessage,
  REJECTED: nls.rejectConfirmMessage,
  CANCELLED: nls.cancelConfirmMessage,
};

/** The next steps after a decision. */
export const onwards = (role: SupplyRole): Confirmation["actions"] => [
  { label: nls.viewInvoices, onClick: ({ dashboard }) => dashboard.loadComponent("view-invoice", { role }) },
  overview(nls.supplyChainOverView),
];

/** Returns the message and the details that confirm a decision on one invoice. */
export function decisionConfirmation(
  decision: InvoiceDecision,
  invoice: Invoice,
  comments: string,
): { messages: OutcomeText; confirmation: Confirmation } {
  const { confirmScreen: labels } = nls;
  // Suppliers cancel and buyers accept or reject, so the link leads back to the list of whoever
  // decided.
  return {
    messages: messages[decision],
    confirmation: {
      confirmScreenDetails: [
        ...confirmedRows([invoice]),
        { label: labels.invoiceRefNumber, value: invoice.invoiceRefNo },
        { label: labels.comments, value: comments },
      ],
      actions: onwards(decision === "CANCELLED" ? "S" : "B"),
    },
  };
}
