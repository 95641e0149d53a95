/*
 * Supplies the texts for moving balances from other cards to a new credit card: the offer and its
 * explanation, the fields for each card and the messages for invalid input. Names in braces are
 * places for values: {noOfCards} and {amount} state bounds to the user, and {index} tells several
 * transfers apart.
 */
import { bundle } from "@/resources/bundle";

/**
 * With {index} as 2, balanceTransferCard reads "Balance Transfer 2". The keys cardNumber,
 * payeeName and cardIssuerName occur both as labels and within messages, so a field's message can
 * be found by the key of its label.
 */
export const nls = bundle("card-balance-transfer", {
  isBalanceTransferAllowed: "Transfer a balance to my new credit card",
  balanceTransferInfoText: "What is a balance transfer?",
  /** The answer to the question above. */
  balanceTransferMeaning: "Move your balance from another card to your new one, and repay it there.",
  balanceTransferInfo:
    "You may transfer up to {noOfCards} balances from any cards. Balance transfers may be subject to a fee. Please review the Pricing and Terms.",
  balanceTransfer: "Balance Transfer",
  balanceTransferClick: "Transfer Balance",
  balanceTransferCard: "Balance Transfer {index}",
  addAnotherCard: "Transfer another balance",
  removeCard: "Remove Card",
  hints: { add: "Click For Add Card", edit: "Click For Edit Card", remove: "Click For Card Remove" },
  cardIssuerName: "Card Issuer",
  payeeName: "Beneficiary Name",
  cardNumber: "Card Number",
  transferAmount: "Transfer Amount",
  messages: {
    cardNumber: "Please enter a valid card number",
    payeeName: "Please enter a valid Beneficiary name",
    cardIssuerName: "Please enter a valid issuer name",
    total: "You may transfer up to {amount} in all",
  },
});
