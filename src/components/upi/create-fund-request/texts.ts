/*
 * Holds the texts for requesting money. The keys equally and percentage are also the values of the
 * split, through which optionsOf finds their labels, so they can't be renamed alone.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-fund-request", {
  createFundRequest: {
    header: "Request Money",
    selectFriends: "Select Friends",
    title: "Title",
    split: "Split",
    equally: "Equally",
    percentage: "Percentage",
    enterEmail: "enter email or mobile",
    note: "Notes",
    splitBetween: "Split Between",
    transferAmount: "Amount",
    emailValidation: "Invalid Email",
    invalidError: "Total amount given not equal to the amount to be distributed",
  },
});
