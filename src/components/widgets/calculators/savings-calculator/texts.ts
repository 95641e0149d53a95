/*
 * Holds the English texts of the savings calculator, including those of its rate field.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen fills `{value}` in `averageInstallment` with the monthly amount as text, so the
 * placeholder must keep its name when the wording changes.
 */
export const nls = bundle("savings-calculator", {
  savingsCalculator: {
    title: "Savings Calculator",
    heading: "How Much Would You Like To Deposit",
    amount: "Amount",
    duration: "Duration",
    interest: "@ Interest",
    reduce: "Reduce Interest Rate",
    reduceTitle: "Click here to reduce Interest Rate",
    increase: "Increase Interest Rate",
    increaseTitle: "Click here to increase Interest Rate",
    calculate: "Calculate",
    youGetBack: "You get back",
    averageInstallment: "Average Installment {value}/month",
    moreDetails: "More Details",
    note: "* This calculation is for conventional deposits only.",
    interestError: "Please enter the rate of interest",
  },
});
