/*
 * Holds the texts of the payment screen. The label totalAmountDue passes through inCurrency with
 * the card's currency before it is shown.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("creditcardpayment", {
  creditcardpay: {
    header: "Credit Card Payment",
    customerId: "Customer ID",
    status: "Status",
    accountNumber: "Account Number",
    cardNumber: "Card Number",
    amount: "Amount",
    totalAmountDue: "Total Amount Due (INR)",
    pay: "Pay",
    reviewDetails: "Review Details",
    noCards: "No credit cards are linked to this user.",
  },
});
