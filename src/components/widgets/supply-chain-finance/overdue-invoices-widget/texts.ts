/*
 * Holds the wording of the widget. The keys of `sides` are the role codes that the requests use.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("overdue-invoices-widget", {
  heading: "Overdue",
  sides: { S: "Receivables", B: "Payables" },
  invoiceNumber: "Invoice Number",
  amount: "Amount",
  overdueDays: "Overdue Days",
  table: "overdue Table",
  viewAll: "View All Invoices",
  none: "There are no overdue invoices to be displayed!",
});
