/*
 * Holds the wording for virtual multi-currency accounts: their list, the details of their
 * balances, and the question and message around deleting them.
 */
import { bundle } from "@/resources/bundle";

/**
 * Code refers to these texts by key, so a text can be reworded here alone, whereas a renamed key
 * must change wherever it's used. The tests find fields and buttons by their visible words, so new
 * wording may have to be repeated there.
 */
export const nls = bundle("virtual-multi-currency-account-search", {
  title: "Virtual Multi-Currency Account",
  virtualMultiCurrencyAccountList: "Virtual Multi-Currency Accounts List",
  virtualMultiCurrencyNoAndName: "Account Number & Name",
  balanceDetails: "Virtual Multi-Currency Account Balance Details",
  note: "Note",
  helpInfo:
    "Virtual Multi-Currency Account is a group of real accounts bundled under a Virtual Multi-Currency Account Number. These accounts are created to support transaction into multiple currencies in a Virtual Accounts Structure.",
  searchPlaceHolder: "Account Number or Name",
  virtualMCA: "Virtual Multi-Currency Account Number",
  virtualMCADesc: "Virtual Multi-Currency Account Name",
  status: "Status",
  creationDate: "Creation Date",
  defaultCurrency: "Default Currency",
  currency: "Currency",
  amount: "Amount",
  active: "Active",
  closed: "Closed",
  delete: "Delete",
  deleteConfirm: "Virtual Multi-Currency Account Delete",
  askForDelete: "Are you sure you want to delete this Virtual Multi-Currency Account?",
  deleteRemarks: "Close Virtual Multi-Currency Account",
  confirmScreenDeleteMessage: "Virtual Multi-Currency Account deleted successfully.",
});
