/*
 * Holds the texts of the search for demat requests. `isin` labels the optional criterion in the
 * form and `ISIN` the column in the results, so the two keys aren't interchangeable.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-status-details", {
  heading: "Demat Status Details",
  dpAccno: "DP Account Number",
  sub_heading1: "Transaction Details",
  DPID: "DPID",
  accno: "Account Number",
  firstHolder: "First Holder",
  drnNo: "DRN Number",
  drnDate: "DRN Date",
  qualCre: "Quantity Credited",
  qualRej: "Quantity Rejected",
  debos_refno: "DEBOS Reference Number",
  isin: "ISIN (Optional)",
  ISIN: "ISIN",
  dematDate: "DEMAT Date",
  noData: "No Data",
  btnview: "View",
  btnReset: "RESET",
  customer: "Customer Details",
  period: "Period",
});
