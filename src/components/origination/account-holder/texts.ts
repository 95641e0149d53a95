/*
 * Holds the wording for an account holder's choices, from cheque book and statements to the
 * offer's own questions and debit cards.
 */
import { bundle } from "@/resources/bundle";

/**
 * `headingOf` fills `{name}` in `debitCardOf` by that exact name, so the two have to change
 * together.
 */
export const nls = bundle("account-holder", {
  debitCardRequired: "Would you like a debit card?",
  embossName: "Name on the Card",
  cardType: "Card Type",
  chequeBookRequired: "Would you like a cheque book?",
  chequeBookLeaves: "Number of Leaves",
  statementRequired: "Would you like to receive statements?",
  statementFrequency: "Statement Frequency",
  activityProfile: "How you will use the account",
  choices: "Choices",
  nothingAsked: "This offer has no options to choose.",
  debitCard: "Debit Card",
  debitCardOf: "Debit Card of {name}",
  cardDesign: "Card Design",
  document: "Picture for the Card",
  documentHelp: "You can have your own picture on the card.",
  documentSent: "Your picture has been uploaded.",
  cardTypes: { VISA: "Visa", MASTER_CARD: "Master Card" },
});
