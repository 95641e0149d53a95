/*
 * Holds the wording that calculators share: labels for fields, results and buttons, and the
 * messages for entries that are refused.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces are filled in by the callers. In helpInstruction, min and max can be terms, as
 * in tenureHelp, or plain numbers, as in "between 1 and 24" for an interest rate. In
 * instalmentError, max is a number of years. Most messages under validate belong to one field, so
 * several can be shown at once.
 */
export const nls = bundle("calculator", {
  calculator: {
    labels: {
      pageHeaderLoan: "Loan Calculator",
      pageHeaderTerm: "Loan Term Calculator",
      calInfo: "Switch for Loan Calculator / Loan Term Calculator",
      loanHeader: "Instalment Calculator",
      loanAmount: "Loan Amount",
      tenure: "Tenure",
      interestRate: "@Interest",
      installmentAmt: "Instalment Amount",
      noOfInstallments: "Number Of Instalments",
      noOfTerms: "{years} Years and {months} Months",
      tdCalcHeader: "Term Deposit Calculator",
      depositHeader: "How Much would you like to Deposit",
      amount: "Amount",
      product: "Product",
      totalReturns: "Total Returns",
      interestEarned: "Interest Earned",
      calculate: "Calculate",
      clear: "Clear",
    },
    validate: {
      helpInstruction: "Enter a value between {min} and {max}.",
      amount: "Please enter numeric values within specified range",
      principleAmountError: "Please enter loan amount in the specified range.",
      tenureError: "Please enter tenure in the specified range.",
      emptyYear: "Please enter year tenure within specified range",
      emptyInterest: "Please enter valid Interest",
      interestError: "Please enter interest in the specified range.",
      instalmentError: "With this instalment, repayment takes more than {max} years.",
    },
  },
});
