/*
 * Contains the wording for withdrawing from a goal, and the column labels for its table of
 * transactions.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `types` are the very values sent as `withdrawalType`, so they can't be renamed
 * freely. `minMaxAmount` and `largeAmount` refuse a partial amount: the first for the product's
 * limits, the second for an amount that reaches the goal's whole value.
 */
export const nls = bundle("withdraw-goal", {
  withdrawGoal: {
    help: "You can withdraw amount from your Goal Account as and when you plan to. Please provide us with the redemption details.",
    currentValue: "My Current Goal Value",
    howMuch: "How much would you like to withdraw from the Goal Account?",
    types: { PARTIAL: "Partial", FULL: "Full" },
    amount: "Amount",
    creditAccount: "Account to credit",
    closes: "Full withdrawal will lead to the closure of this Goal Account",
    warning:
      "You are about to withdraw {withdrawAmount} from your Goal account & transfer to Account number: {accountNumber}. Would you like to proceed?",
    done: "Withdrawal of {withdrawAmount} has been made from your Goal: {goalDataName} successfully.",
    minMaxAmount: "Amount should be between {min} and {max}",
    largeAmount: "The amount must be less than your current Goal value. To withdraw everything, choose a full withdrawal.",
    table: {
      date: "Date",
      description: "Description",
      type: "Type",
      reference: "Reference Number",
      amount: "Amount",
    },
  },
});
