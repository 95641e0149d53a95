/*
 * Holds the English texts of the eligibility calculator, grouped into labels and validation
 * messages.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen passes `validate` to `LoanTerms` as `missing`, so `emptyYear` and `emptyInterest`
 * must keep their names.
 */
export const nls = bundle("loan-eligibility-calculator", {
  loanEligibilityCalculator: {
    pageHeader: "Eligibility Calculator",
    header: "How Much Loan Can You Get?",
    avgMonthlyIncome: "Your Average Monthly Income",
    avgMonthlyExpense: "Your Average Monthly Expenses",
    for: "For How Many Years",
    eligibleAmount: "Eligible Amount",
    averageInstallment: "Average Installment",
    perMonthAmount: "{amount} / month",
    loanOffersText: "Check out loan offers",
    calculate: "Calculate",
  },
  validate: { amount: "Please enter numeric values", emptyYear: "Please enter year tenure", emptyInterest: "Please enter Interest" },
});
