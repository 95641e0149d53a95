/*
 * Holds the labels for the region table and its account list. The keys under regions are also
 * data: they select the country lists and set the order of the rows, so they must match the
 * service's keys.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("position-by-region", {
  header: "Position By Region",
  list: "Position By Region List",
  equivalent: "In Equivalent",
  pleaseSelect: "Please Select",
  region: "Region",
  balance: "Balance",
  accounts: "Accounts",
  accountsOf: "Accounts of selected region",
  regions: {
    africa: "Africa",
    asia: "Asia",
    europe: "Europe",
    northAmerica: "North America",
    oceania: "Oceania",
    southAmerica: "South America",
  },
  columns: { partyName: "Party Name", accountNumber: "Account Number", accountType: "Account Type" },
  noData: "No items to display",
  noRate: "Exchange rate not found",
});
