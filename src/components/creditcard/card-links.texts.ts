/*
 * Provides the texts that several card pages share, such as service links, field labels and the
 * names of statuses and products.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of cardStatus and creditCardType are looked up with codes from the card's record, so
 * they can't be renamed freely.
 */
export const nls = bundle("card-links", {
  cardLinks: {
    viewStatement: "View Statement",
    cardPayment: "Card Payment",
    requestPin: "Request PIN",
    blockCard: "Block/Cancel Card",
    autoPay: "Auto Pay",
    resetPin: "Reset PIN",
    addOnCard: "Add-On Card",
  },
  card: {
    selectedCard: "Select Card",
    cardNumber: "Card Number",
    cardStatus: "Card Status",
    deliveryLocation: "Delivery Location",
    confirm: "Confirm",
    toPayFirst: "Due before the card is closed",
    pastDue: "Past due since {date}",
  },
  cardStatus: {
    ACT: "Active",
    IAT: "Inactive",
    HTL: "Hotlisted",
    CLD: "Cancelled",
  },
  creditCardType: {
    GOLD: "Gold Credit Card",
    PLATINUM: "Platinum Credit Card",
    amt_due_on: "Amount due on",
    addon: "add-on",
  },
});
