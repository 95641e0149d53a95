/*
 * Holds the texts of the page that links to the calculators and the locator.
 */
import { bundle } from "@/resources/bundle";

/**
 * The nested groups are part of the path by which the screen reads a text, such as
 * `calculators.loanCalculator.need`, so flattening them would break it.
 */
export const nls = bundle("calculators", {
  pageTitle: { calculators: "Calculators" },
  calculators: {
    locator: "Locator",
    locateBranch: "Locate the Branch",
    loanEligibility: "Loan Eligibility",
    loanEligibilityText: "How much you could borrow",
    savings: "Savings Calculator",
    loan: "Loan Calculator",
    moreDetails: "More Details",
    savingsCalculator: { growMoney: "Make your money grow" },
    loanCalculator: { need: "How much do you need" },
    forexCalculator: { title: "Forex Calculator", text: "What your money is worth abroad" },
  },
});
