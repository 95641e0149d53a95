/*
 * Holds the wording for the search for remitter IDs, part of which the view of a single remitter
 * ID borrows. The keys `active`, `close` and `inactive` are also status codes, as both screens
 * pass them to `optionsOf`, so they can't be renamed like plain labels.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("remittance-search", {
  title: "Remitter ID",
  tableHeader: "Remitter ID List",
  remittanceListIDName: "Remitter List ID & Name",
  helpInfo:
    "Remitter IDs are virtual accounts that do not have account balances of their own but act like pipelines to the real accounts and help to keep track of Remitter",
  searchRemittanceListID: "Remitter List ID",
  searchRealCustomerNo: "Real Customer No",
  searchRemittanceListName: "Remitter List Name",
  searchRemittanceID: "Remitter ID",
  remittanceID: "Remitter ID",
  validFrom: "Valid From",
  validTo: "Valid To",
  status: "Status",
  realAccountNo: "Real Customer No",
  active: "Active",
  close: "Closed",
  inactive: "Inactive",
  search: "Search",
  searchError: "Search Error",
  searchErrorMessage: "Please enter at least one search parameter",
});
