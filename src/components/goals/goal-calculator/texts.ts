/*
 * Holds the wording of the goal calculator, for its form, its result and its messages.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces are filled by `format` and have to match the keys its callers pass. They differ
 * between similar texts: `split` takes youPay and wePay, whereas the text `wePay` takes
 * ourContribution.
 */
export const nls = bundle("goal-calculator", {
  header: "Goal Calculator",
  understand: "Let's understand how you can achieve it...",
  amount: "Your Goal Amount",
  saved: "Have you already saved something for it?",
  remaining: "The Remaining Amount",
  tenure: "In how much time do you want to achieve this Goal?",
  noTenure: "Please specify goal Tenure",
  maxYears: "Period cannot be greater than {maxYear} years",
  maxMonths: "Period cannot be greater than {maxMonth} months",
  frequency: "How frequently do you plan to set aside money for this Goal?",
  calculate: "Calculate Goal",
  superb: "Superb! You are one step closer in chasing your dream - {name}!",
  interestRate: "Interest Rate",
  helping: "How are we helping you achieve it?",
  youPay: "You Pay {yourContribution}%",
  wePay: "We Pay {ourContribution}%",
  split: "Your contribution is {youPay}% and our contribution is {wePay}%",
  approximate: "All calculations are of approximate values",
  setGoal: "Set your goal now!",
  modify: "Modify Goal",
});
