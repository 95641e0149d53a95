/*
 * Supplies the wording for managing a goal: its tabs, questions, confirmations and transaction
 * types.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `tabs` also form the screen's `Part` type, so a new tab doesn't compile until the
 * screen's `parts` has an entry for it. The order of the tabs comes from `parts`, not from here.
 * `C` and `D` must match the codes in the transactions.
 */
export const nls = bundle("manage-goal", {
  manageGoal: {
    header: "Manage Goal",
    opened: "Opening Date",
    tabs: {
      topUp: "Top Up",
      withdraw: "Withdraw",
      standing: "Standing Instructions",
      payout: "Payout",
      picture: "Goal Image",
      transactions: "View Transaction",
    },
    topUpAmount: "How much would you like to add to this Goal?",
    debitAccount: "Account to debit",
    topUpWarning:
      "You are about to add {amount} from account {accountNumber}. Your Goal will then have {updatedBalance}. Would you like to proceed?",
    topUpDone: "{amount} has been added to your Goal: {goalName}.",
    start: "Start",
    stop: "Stop",
    stopWarning: "Automatic payments to this Goal will stop. Would you like to proceed?",
    SIConfirmation: "The standing instruction has been started successfully.",
    SIStopped: "The standing instruction has been stopped successfully.",
    updated: "Your Goal has been updated successfully.",
    transactionType: { C: "Credit", D: "Debit" },
  },
});
