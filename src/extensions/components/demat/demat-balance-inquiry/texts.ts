/*
 * Holds the texts of the balance inquiry. Each of the two sub-headings also names its table and
 * serves as the React key of its section, so they have to differ.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-balance-inquiry", {
  heading: "Balance (Holdings) Inquiry",
  sub_heading1: "Account Description: Free Balance",
  sub_heading2: "Account Description: Pending DEMAT Balance",
  selectAccount: "Select Account",
  sr: "Sr.No.",
  isin: "ISIN",
  company: "Company Name",
  scrip: "Scrip Type",
  balance: "Balance (Holding Quantity)",
  market_rate: "Market Rate",
  market_value: "Market Value",
  status: "Holding Status",
  remarks: "Remarks",
  noData: "No Data to display.",
});
