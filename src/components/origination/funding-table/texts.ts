/*
 * Holds the texts about the funding of a purchase, and finds the names of fees by the bank's
 * codes. Parts in braces are filled in by the caller, e.g. `{feeType1}` with a fee's name.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `bankFees` must equal the bank's codes, including upper and lower case.
 * `MortgStampduty` gives "Stamp Duty", but a code that isn't listed is shown to the applicant as
 * it is.
 */
export const nls = bundle("funding-table", {
  submitFundingTable: "Click here to Submit Funding information",
  propertyPurchacePrice: "Property Purchase Price",
  estValue: "Estimated value of vehicle",
  legalCosts: "Legal Costs (if any)",
  lendersMortgageInsurance: "Lenders Mortgage Insurance",
  bankFees: {
    MortgRegistrationfee: "Registration Fee",
    MortgStampduty: "Stamp Duty",
    MortgageSolicitorFees: "Solicitor Fees",
  },
  totalFees: "Total Fees",
  totalFeeDetailClick: "Total fees detail",
  totalFeesTooltip: "{feeType1}: {fee1}",
  totalCosts: "Total Costs",
  requestedLoanAmount: "Requested Loan Amount",
  yourContribution: "Your Contribution",
  loanToValue: "Loan to Value Ratio",
  okWithContribution: "Are you okay with this contribution?",
  accept: "Accept",
  modify: "Modify",
  editPrice: "Edit Price",
  savePrice: "Save Price",
  frequency: "Repayment Frequency",
  otherFrequency: "Your repayment frequency isn't available for this loan amount. Please choose again.",
  none: "To see how your purchase is funded, first enter what you're buying.",
  messages: {
    savePrice: "Please save the price first to see your contribution",
    tooMuch: "The loan is larger than the purchase price",
  },
});

/** A fee's name, or its code where it has none. */
export const feeName = (code: string): string => (nls.bankFees as Record<string, string>)[code] ?? code;
