import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-debit-card-hotlisting", {
  header: { commonHeader: "Hotlist Card", blockUnblock: "Manage Debit Card" },
  common: {
    reasonLabel: "Reason",
    reasonDesc: "Other Reason",
    blockType: "Type of Block",
    alreadyblocked: "The card is already blocked. You cannot block a blocked card.",
    notBlocked: "Only a card with a temporary block can be unblocked.",
    expiryDate: "Valid Through",
  },
  hotlisting: {
    transactionName: "Debit Card block",
    unblockName: "Unblock Debit Card",
    selectReason: "Please Select Reason",
    hotlistReplaceCard: "Would like to order a replacement card ?",
    hotlistReplaceCardAddress: "Where would you like your replacement card to be delivered ?",
    replacementCard: "Replacement Card",
    cardNo: "Card Number:",
    srMessage: "{txn} Service Request Number",
    blockCard: "Block Card",
    newCard: "Arrives within a few working days",
    hotlistconfirm: "Your card has been successfully blocked!",
    unblocked: "Your card can be used again.",
    reviewHead: "You initiated a request to Hotlist Debit Card. Please review details before you confirm!",
    reviewHeadBlock: "You initiated a request to block Debit Card. Please review details before you confirm!",
    reviewHeadUnblock: "You initiated a request to Unblock Debit Card. Please review details before you confirm!",
  },
  blockType: { TEM: "Temporary Block", UNBLOCK: "Unblock" },
  notes: {
    noteForDebit: "Note:",
    note1: "1. Using this option shall PERMANENTLY block your Debit/ATM card.",
    note2: "2. You will not be able to use your card to carry out any type of transaction.",
    note3: "3. You will need to apply for a NEW Debit/ATM card.",
    note4:
      "4. Use this option if your card is Lost/Stolen.You will be charged for issuance of new card as per service charges applicable + GST.",
    note5: "5. If you wish to temporarily block your card, you may use 'Block/Unblock' option under 'Cards' section of netbanking.",
  },
});
