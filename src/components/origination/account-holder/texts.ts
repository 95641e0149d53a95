import { bundle } from "@/resources/bundle";

export const nls = bundle("account-holder", {
  debitCardRequired: "Would you like a debit card?",
  embossName: "Name on the Card",
  cardType: "Card Type",
  chequeBookRequired: "Would you like a cheque book?",
  chequeBookLeaves: "Number of Leaves",
  statementRequired: "Would you like to receive statements?",
  statementFrequency: "Statement Frequency",
});
