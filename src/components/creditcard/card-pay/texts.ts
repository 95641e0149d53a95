import { bundle } from "@/resources/bundle";

export const nls = bundle("card-pay", {
  pay: {
    cardHeading: "Card Payment",
    payAmtType: "Select Amount to Pay",
    minimumAmt: "Minimum Amount",
    outstanding: "Outstanding",
    specify: "Specify",
    amount: "Amount",
    sourceAccount: "Source Account",
    pay: "Pay",
    reviewHeading: "You initiated a request for Credit Card bill pay. Please review details before you confirm!",
    transactionMessage: "You have successfully completed your payment",
    payConfirm: "Card Payment",
  },
});
