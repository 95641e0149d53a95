/*
 * Supplies the wording of a listing, with one group of strings per kind of product. The groups
 * share four keys, so code can choose a group by its key and then read the same names from it;
 * loans alone add islamic_description.
 */
import { bundle } from "@/resources/bundle";

/**
 * The \n in each fail_safe_string is a real line break, which HTML shows as a space unless the
 * styles preserve it.
 */
export const nls = bundle("consolidated-listing", {
  "demand-deposits": {
    balance_heading_main: "Total Net Balance",
    primary_description: "Savings & Current",
    more_info: "My Accounts Page",
    fail_safe_string: "Choose from our selection of\naccounts",
  },
  "term-deposits": {
    balance_heading_main: "Total Current Balance",
    primary_description: "Term Deposits",
    more_info: "My Deposit Page",
    fail_safe_string: "Diversify your portfolio with\nour deposits",
  },
  loans: {
    balance_heading_main: "Total Outstanding Amount",
    primary_description: "Loans",
    islamic_description: "Loans & Finances",
    more_info: "My Loans Page",
    fail_safe_string: "Select products to fulfil your\nfinancial needs",
  },
  cards: {
    balance_heading_main: "Total Amount Due",
    primary_description: "Credit Cards",
    more_info: "My Credit Cards",
    fail_safe_string: "Get exciting privileges with\nour selection of Credit cards",
  },
});
