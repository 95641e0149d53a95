/*
 * Holds the English texts for an applicant's regular expenses, which the expense screen passes on
 * to financialStep. Names in braces are placeholders that are filled in when a text is needed.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholders must keep the names that financialStep fills in: limit, min and max. It passes
 * 0 as min and 101 as max, so a share of 100 is still accepted although the text says "less than".
 */
export const nls = bundle("expense-info", {
  submitExpense: "Click Here to Submit Expenses Information",
  primaryExpense: "Primary Expense",
  additionalExpense: "Additional Expense",
  addExpense: "Add an Expense",
  addAnotherExpense: "Add another Expense",
  allExpenses: "Expenses",
  expenseType: "Type of Expense",
  totalExpense: "Total Expense Value",
  frequency: "Frequency of Expense",
  expenseShare: "Share of Expense (%)",
  hints: { add: "Click For Adding Expense", edit: "Click For Editing Expense", remove: "Click For Deleting Expense" },
  noExpenses: "No Expense Details Added",
  limitExceeded: "You can only add up to {limit} expense records.",
  exenseInfoDisclaimer1:
    "Identify the expenses you incur on a regular basis such as the amount you spend towards food, transport, education and other expenditure.",
  messages: {
    expenseType: "Please enter a valid expense",
    frequencyExpense: "Please select a valid frequency of expense",
    ownershipExpense: "Please provide a valid share of expense %",
    ownershipMinError: "Please enter a percentage greater than {min}",
    ownershipMaxError: "Please enter a percentage less than {max}",
  },
});
