/*
 * Holds the wording of the funding step, which the tests also use to find its fields and buttons.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `fundingTypes` are the codes in `Source`, so a new source needs an entry here too.
 * `saveFunding` replaces `{amount}` in `confirmCard` with the formatted amount, so the placeholder
 * must keep its name.
 */
export const nls = bundle("account-funding", {
  fundingType: "How would you like to fund your account?",
  depositFunding: "How would you like to fund your deposit?",
  fundingTypes: {
    DDAO: "From my account with the bank",
    COLL: "From a linked account",
    CARD_CREDIT: "By credit card",
    CARD_DEBIT: "By debit card",
    LATER: "Later",
  },
  account: "Account",
  noLinkedAccounts: "You have not linked any account at another bank.",
  initialAmount: "Initial Amount",
  frequency: "Interest Payout Frequency",
  interestRate: "Annual Equivalent Rate",
  cardType: "Card Type",
  cardName: "Name on the Card",
  aanNumber: "Card Number",
  expiryMonth: "Expiry Month",
  expiryYear: "Expiry Year",
  cvv: "Security Code",
  otherCard: "Use another Card",
  confirm: "Pay by Card",
  confirmCard: "{amount} will be charged to your card once your account is open. Would you like to continue?",
  messages: {
    aanNumber: "Please enter a valid card number",
    cvv: "Please enter a valid security code",
    expired: "This card has expired",
  },
});
