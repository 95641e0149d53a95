/*
 * Holds the texts for the card's details and its international switch. For the question's title,
 * text and button, keys ending in A are for turning it on and those ending in D for turning it
 * off. The screen chooses by the state that the user asks for, not the present one.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-details", {
  header: { debitCardDetails: "Debit Card Details" },
  debitCards: {
    cardDetails: "Card Details",
    internationalTransactions: "International Usage",
    internationalTransactionsActive: "Enabled",
    internationalTransactionsDisabled: "Disabled",
    internationalFlagMsgHeaderA: "Activate International Transactions",
    internationalFlagMsgA:
      "You are about to Activate international transactions for this account. You will be able to use this card in any international locations after you activate this feature.",
    internationalFlagMsgHeaderD: "Deactivate International Transactions",
    internationalFlagMsgD:
      "You are about to deactivate international transactions for this account. You want be able to use this card in any international locations until you activate this feature.",
  },
  buttons: { yesA: "Yes, Active", yesD: "Yes, Disable" },
});
