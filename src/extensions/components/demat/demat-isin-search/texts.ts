/*
 * Holds the texts of the security search. `sub_heading2` labels the results table, and tests find
 * the table by it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demat-isin-search", {
  heading: "ISIN Search",
  ISIN: "ISIN",
  sub_heading2: "ISIN Details",
  compNamedetails: "Company Name",
  shortName: "Short Name",
  marketRate: "Market Rate",
  marketRateDate: "Market Rate Date",
  regCode: "Registrar Code",
  regName: "Registrar Name",
  phone_No: "Phone Number",
  fax_No: "Fax Number",
  noData: "No Data",
  btnReset: "RESET",
});
