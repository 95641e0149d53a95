/*
 * Holds the texts of the instalment calculator, including its error messages.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces, such as {amount}, {minAmount} and {maxAmount}, are placeholders and must keep
 * their spelling. The calculator's tests find fields and buttons by these texts, so a changed
 * label needs a changed test.
 */
export const nls = bundle("rd-calculator", {
  header: "New Recurring Deposit",
  question: "Are you saving with a goal in mind or do you have an amount you want to save every month?",
  knowInstallments: "I know my installments",
  calculateInstallments: "Calculate my installments",
  product: "Product",
  targetAmount: "Target Amount",
  tenure: "Deposit Tenure",
  inflationRate: "Inflation Rate",
  reduceInflation: "Click here to reduce Inflation Rate",
  increaseInflation: "Click here to increase Inflation Rate",
  installment: "Installment :",
  perMonth: "{amount}/Month",
  calculate: "Calculate",
  proceed: "Proceed to Recurring Deposit Booking",
  errors: {
    product: "Please Select Product",
    inflation: "Please enter valid Inflation Rate",
    outside:
      "Installment amount for the selected Recurring Deposit Product should be between {minAmount} to {maxAmount}. Please modify your details and try again.",
  },
});
