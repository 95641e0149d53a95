/*
 * Texts for the income projection: the rows above the table, its column headings and the button
 * that downloads the document.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("customer-projected-income", {
  heading: "Customer Income Projection",
  bankName: "Bank Name",
  customerName: "Customer Name",
  account: "Account No.",
  deposit: "Deposit No.",
  depositAmount: "Deposit Amount",
  projected: "Projection Income",
  taxCode: "Tax Code",
  taxRate: "Tax Rate",
  exemption: "Exemption Limit",
  taxAmount: "Tax Amount",
  taxStatus: "Tax status",
  total: "Total Projected Income",
  download: "Download",
});
