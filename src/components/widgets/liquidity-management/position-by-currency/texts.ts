/*
 * Holds the labels for the currency totals and the account list. The screen fills {currency} from
 * its model's field of that name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("position-by-currency", {
  header: "Position By Currency",
  table: "Table for currency position",
  currency: "Currency",
  balance: "Balance",
  viewAccounts: "click here to view accounts",
  accountsOf: "Position By Currency - {currency}",
  columns: { partyName: "Party Name", accountNumber: "Account Number", accountType: "Account Type", netBalance: "Net Balance" },
});
