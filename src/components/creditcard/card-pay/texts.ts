/*
 * Provides the texts for paying a card's bill: the form, the review, the success message and the
 * entry of the verification code.
 */
import { bundle } from "@/resources/bundle";

/**
 * The flow receives the verification group as a whole through codeWords, so its keys must stay as
 * they are. amountChanged appears when the second reading of the card gives a different amount.
 */
export const nls = bundle("card-pay", {
  pay: {
    cardHeading: "Card Payment",
    payAmtType: "Select Amount to Pay",
    minimumAmt: "Minimum Amount",
    outstanding: "Outstanding",
    specify: "Specify",
    amount: "Amount",
    amountChanged: "The amount due has changed. Please choose again.",
    sourceAccount: "Source Account",
    pay: "Pay",
    reviewHeading: "You initiated a request for Credit Card bill pay. Please review details before you confirm!",
    transactionMessage: "You have successfully completed your payment",
    payConfirm: "Card Payment",
  },
  verification: {
    message: "A verification code has been sent to your registered mobile number.\nPlease enter that code below to complete the process",
    code: "Verification code",
    missing: "Didn't get the code?",
    again: "Resend code",
    wrong: "Wrong verification code. Try again",
  },
});
