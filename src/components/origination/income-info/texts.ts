/*
 * Holds the wording of the income section, which `kind.ts` assigns to the members of its
 * description. Labels and hints are at the top level, error messages under `messages`.
 */
import { bundle } from "@/resources/bundle";

/**
 * Words in braces are placeholders, such as {limit}, {min} and {max}. A changed text has to keep
 * their names, or the value has no place to go. `hints` is passed on as a whole, with its three
 * keys.
 */
export const nls = bundle("income-info", {
  submitIncome: "Click Here to Submit Income Information",
  primaryIncome: "Primary Income",
  additionalIncome: "Additional Income",
  addIncome: "Add an Income",
  addAnotherIncome: "Add another Income",
  allIncome: "Income",
  incomeType: "Type of Income",
  grossIncome: "Gross Income",
  netIncome: "Net Income",
  frequency: "Frequency",
  incomeShare: "Share of Income (%)",
  hints: { add: "Click For Add Income Detail", edit: "Click For Edit Income Detail", remove: "Click For Delete Income" },
  noIncome: "No Income Details added",
  limitExceeded: "You can only add up to {limit} income records.",
  incomeInfoDisclaimer1:
    "You do not have to include alimony, child support or separate maintenance income if you do not want it considered as a basis for repayment.",
  messages: {
    incomeType: "Please select a valid income type",
    frequencyIncome: "Please select a valid frequency of income",
    netIncome: "Net income entered cannot be greater than gross income",
    ownershipIncome: "Please provide a valid share of income %",
    ownershipMinError: "Please enter a percentage greater than {min}",
    ownershipMaxError: "Please enter a percentage less than {max}",
  },
});
