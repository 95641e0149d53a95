/*
 * Holds the English texts of the top-up's form and review, and the shared confirmation messages.
 */
import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

/**
 * The flow fills {unit} and {max} through format, which gets the values under these names, so a
 * placeholder and its argument have to be renamed together.
 */
export const nls = bundle("review-td-topup", {
  common: {
    reviewHeader: "You initiated a request for Deposit Top Up. Please review details before you confirm!",
  },
  transactions: {
    topUp: {
      topUp: "Top Up",
      tdAccountNumber: "TD Account Number",
      sourceAccount: "Source Account",
      currentPrincipal: "Current Principal Amount",
      topUpAmount: "Top Up Amount",
      narration: "Narration",
      revisedPrincipal: "Revised Principal Amount",
      revisedMaturity: "Revised Maturity Amount",
      revisedInterestRate: "Revised Interest Rate",
      unitMessage: "Top Up should be in multiples of {unit}.",
      limitMessage: "Maximum Top Up should be {max}.",
    },
  },
  confirmationMsg,
});
