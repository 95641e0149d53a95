/*
 * Texts of the recurring deposit calculator. The screen fills the placeholders in braces by name,
 * and the keys under `categories` are also the values by which it sorts products, so both have to
 * match the screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-rd-calculator", {
  heading: "Recurring Deposit Calculator",
  category: "RD Category",
  categories: { general: "General", rupeli: "Rupeli" },
  product: "RD Product",
  tenure: "Tenure",
  tenureMessage: "Minimum allowed is {minTenure} month(s) and Maximum is {maxTenure} months.",
  amount: "Amount(₹)",
  amountMessage: "Minimum allowed is {minAmt} and Maximum is {maxAmt}.",
  invalidAmount: "Please enter valid Amount",
  calculate: "Calculate",
  interestRate: "Interest Rate",
  maturityDate: "Maturity Date",
  maturityAmount: "Maturity Amount",
  back: "Back",
});
