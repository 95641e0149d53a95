import { bundle } from "@/resources/bundle";

/** What all screens of a debit card say. */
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
    final: "“{block}” is final: the card never works again, and you need a new one. Use it if the card is lost or stolen.",
    forATime: "A temporary block can be lifted again.",
    notYet: "The card isn't blocked yet. It will be once you have confirmed this on the next page.",
    notYetApproved:
      "The card isn't blocked yet. Confirm this on the next page. If an approver has to agree, too, the card works until then.",
    untilDealt: "The card works until the bank has dealt with your request.",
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
