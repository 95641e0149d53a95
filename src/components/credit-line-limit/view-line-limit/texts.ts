/*
 * Texts for a single credit line and the table of its sub-lines.
 */
import { bundle } from "@/resources/bundle";

/**
 * The lineLimit under heading titles the screen, the one under labels names the line's amount, and
 * lineLimits heads the table.
 */
export const nls = bundle("view-line-limit", {
  heading: { lineLimit: "Line Limits Utilization" },
  labels: {
    liababilityId: "Liability ID",
    customerName: "Customer Name",
    lineId: "Line ID",
    lineLimit: "Line Limit",
    referenceNo: "Reference No",
    customerId: "Customer ID",
    transactionName: "Product Name",
    maturityDate: "Maturity Date",
    currency: "Currency",
    amountUtilized: "Amount Utilized",
    lineLimits: "Sub Line Limits Table",
    amountUtilizedCcy: "Amount Utilized in Line Currency",
    lineCurrency: "Line Currency",
  },
});
