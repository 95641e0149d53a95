import { bundle } from "@/resources/bundle";

/** Texts that all screens about debit cards use. */
export const nls = bundle("debit-cards", {
  debitCards: {
    customerName: "Customer Name",
    nameOnCard: "Name on Card",
    cardType: "Card Type",
    accountNo: "Account Number",
    cardNumber: "Card Number",
    validThru: "Valid Through",
    status: "Status",
    fullName: "{firstName} {middleName} {lastName}",
    deliveryLocation: "Delivery Location",
  },
  cardStatus: { ACTIVE: "Active", ISSUED: "Active", INACTIVE: "Blocked", HOTLISTED: "Permanently Blocked" },
  debitCardType: {
    SILVER: "Silver Debit Card",
    GOLD: "Gold Debit Card",
    PLATINUM: "Platinum Debit Card",
    CORAL: "Coral Debit Card",
    VIRTUAL: "Virtual Debit Card",
  },
  blocks: {
    temporary: "Temporary Block",
    unblock: "Unblock Card",
    final: "“{block}” can't be undone: the card won't work again, and you'll need a new one. Use it if the card is lost or stolen.",
    forATime: "A temporary block can be lifted later.",
    notYet: "Your card isn't blocked yet. Confirm on the next page to block it.",
    notYetApproved: "Your card isn't blocked yet. Confirm on the next page. If approval is needed, the card will work until it's given.",
    untilDealt: "The card will work until your request is processed.",
  },
  buttons: {
    debitCards: "Debit Cards",
    pinRequest: "Request Pin",
    limits: "View Limits",
    blockCards: "Block Card",
    confirm: "Confirm",
    editDailyLimits: "Edit Daily Limits",
    resetPin: "Reset Pin",
    upgradeCard: "Upgrade Card",
    reissueCard: "Reissue Card",
  },
});
