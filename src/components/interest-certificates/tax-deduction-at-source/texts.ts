/*
 * Labels for the tax certificate; `format` puts the year's label and the total tax into `summary`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tax-deduction-at-source", {
  header: "TDS",
  year: "Select Financial Year",
  heading: "Interest Certificate Table",
  table: "Interest Certificate",
  account: "Deposit Account Number",
  interest: "Interest Earned",
  tax: "Tax Deducted",
  summary: "TDS For Financial Year {year} was {amount}",
});
