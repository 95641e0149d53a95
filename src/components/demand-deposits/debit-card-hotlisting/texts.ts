/*
 * Holds the texts for blocking a card. The keys of blockType are also the values of the form's
 * choice, because the flow takes both its type and its options from them, so renaming a key
 * affects the logic as well. The placeholder {txn} receives the name of the block or of the
 * replacement.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-hotlisting", {
  header: { blockCard: "Block Card" },
  common: { reasonLabel: "Reason", blockType: "Type of Block", active: "Active", inactive: "Inactive" },
  hotlisting: {
    transactionName: "Debit Card block",
    hotlistconfirm: "Your card has been successfully blocked!",
    hotlistReplaceCard: "Would like to order a replacement card ?",
    hotlistReplaceCardAddress: "Where would you like your replacement card to be delivered ?",
    blockMsg: "Help us by providing few details",
    replacementCard: "Replacement Card",
    srMessage: "{txn} Service Request Number",
    reviewHead: "You initiated a request to block Debit Card. Please review details before you confirm!",
    selectReason: "Please Select Reason",
  },
  blockType: { TEM: "Temporary Block", HOTLIST: "Permanent Block (Hotlist)" },
});
