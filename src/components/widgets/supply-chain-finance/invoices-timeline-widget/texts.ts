/*
 * Holds the wording of the timeline. The keys of `tabs` serve as tab ids, and `spans` are matched
 * to the amounts by position, so their order must stay as it is.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("invoices-timeline-widget", {
  heading: "Invoice Timeline",
  asOn: "As on {date}",
  tabs: { RECEIVABLES: "Total Receivables ({amount})", PAYABLES: "Total Payables ({amount})" },
  spans: {
    overdue: "Overdue",
    to30: "Due in 30 days",
    to60: "Due in 30-60 days",
    to90: "Due in 60-90 days",
    above90: "Due Above 90 days",
  },
  currency: "Currency",
  amount: "In Selected Equivalent Currency",
  none: "No data to Display.",
  noInvoices: "Currently, there are no invoices to display on the timeline.",
});
