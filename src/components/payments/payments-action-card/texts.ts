/*
 * Holds the headings and card titles of the payments overview.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholder in viewAll is filled by name, so it must remain {count}: 12 entries give "View
 * All (12)".
 */
export const nls = bundle("payments-action-card", {
  payments: {
    header: "Payments",
    manage: "Manage",
    viewAll: "View All ({count})",
    billpayment: { title: "Pay Bills" },
    moneytransfer: { title: "Transfer Money" },
    demanddraft: { title: "Issue Demand Drafts" },
    requestmoney: { title: "Request Money" },
    managebiller: { title: "Manage Billers" },
    managepayees: { title: "Manage Beneficiaries" },
    managedebtor: { title: "Manage Debtors" },
    scheduledPayments: { title: "Upcoming Payments" },
    standinginstruction: { title: "Standing Instruction" },
  },
});
