/*
 * Holds the texts of the instructions search. The three holder labels are matched with the
 * account's holders by their position in the screen's `holders` array, so their order there
 * matters more than their names here.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-instructions-status-details", {
  heading: "Instructions Status Details",
  dpAccno: "DP Account Number",
  sub_heading1: "Customer Details",
  DPID: "DPID",
  accno: "Account Number",
  firstHolder: "First Holder",
  scndHolder: "Second Holder",
  thirdHolder: "Third Holder",
  Period: "Period",
  sub_heading2: "Instruction Details",
  ISIN: "ISIN",
  instDate: "Instruction Date",
  txn_ref_num: "Transaction Reference Number",
  market_desc: "Market Description",
  dc_cc: "Debit/Credit",
  txnQuatilty: "Transaction Quantity",
  slip_no: "Slip Number",
  exe_date: "Execution Date",
  ins_status: "Instruction Status",
  noData: "No Data",
});
