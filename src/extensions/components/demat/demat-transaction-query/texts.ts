/*
 * Holds the texts of the transaction query. `sub_heading3` names the table of positions, whereas
 * each nested table is named after its ISIN and account description. `isin_lable` belongs to the
 * form and `isin` to the column.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-transaction-query", {
  heading: "Demat Transaction Query",
  dpid: "DP Account Number",
  sub_heading2: "Customer Details",
  period: "Period",
  sub_heading3: "Transaction Details",
  isin_lable: "ISIN (Optional)",
  isin: "ISIN",
  acc_Decs: "Account Description",
  opBal: "Opening Balance",
  colBal: "Closing balance",
  txt_date: "Date",
  txt_ref_no: "Transaction Reference Number",
  txt_desc: "Transaction Description",
  dc_quality: "Debit Quantity",
  cc_quality: "Credit Quantity",
  noData: "No Data",
  btnview: "View",
  btnReset: "RESET",
});
