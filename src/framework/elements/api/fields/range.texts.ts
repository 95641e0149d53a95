/*
 * Supplies the texts for choosing a period or a range of amounts, registered through `bundle`
 * under the key "range" and shared as `nls`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("range", {
  period: "Period",
  fromDate: "From Date",
  toDate: "To Date",
  fromAmount: "From Amount",
  toAmount: "To Amount",
  amountsCrossed: "From Amount cannot be greater than To Amount",
  noGreatest: "Enter an amount greater than 0, or leave this blank if any amount will do",
  currentMonth: "Current Month",
  previousMonth: "Previous Month",
  previousQuarter: "Previous Quarter",
  chosen: "Select Date Range",
});
