/*
 * Holds the labels of the two calculators and their navigation bar.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-calculations", {
  loanCalculator: "Loan Calculator",
  loanEligibility: "Loan Eligibility",
  navBarDescription: "Navigation Bar to select action",
});
