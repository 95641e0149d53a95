/*
 * Holds the texts of the structure search. The tree view takes its labels for status and creation
 * date from here too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys open, active and close double as status codes: optionsOf receives them by name, and the
 * tree view compares a structure's status with "close".
 */
export const nls = bundle("virtual-structure-search", {
  title: "Virtual Accounts Structure",
  listOfStructures: "Structure List",
  structureCode: "Structure Code & Name",
  searchStructureCode: "Structure Code",
  searchStructureName: "Structure Name",
  searchHeadAccountNumber: "Header Account Number",
  searchRealAccountNumber: "Real Account Number",
  filterPlaceholder: "Please Select",
  headerAccountNo: "Header Account Number",
  realAccountNo: "Real/Virtual Multi-Currency Account Number",
  totalBalance: "Total Balance",
  childAccounts: "Child Accounts",
  creationDate: "Creation Date",
  status: "Status",
  open: "Open",
  active: "Active",
  close: "Close",
  search: "Search",
  disclaimer: "Note: You are viewing only those virtual accounts structures for which you have an access to.",
});
