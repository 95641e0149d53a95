/*
 * Supplies the texts for a summary of loans. accountType is keyed by code, and buttonsetBinding
 * puts the number after the label, as in "Islamic (2)".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-analysis", {
  accountType: { CON: "Conventional", ISL: "Islamic" },
  buttonsetBinding: "{label} ({count})",
  analysis: {
    summary: "Loans",
    totalBorrow: "Total Borrowing",
    currentOutstanding: "Current Outstanding",
    noData: "Relax! You do not have any loan to pay.",
    bottomText: "Looking for a new loan?",
    selectOption: "Choose only one option",
  },
});
