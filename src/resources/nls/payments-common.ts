/*
 * Supplies the texts of payment screens and derives from them two maps for the outcome of a
 * request, keyed by status: decided has whole sentences, decidedStatus a few words. Both maps
 * combine this bundle's approval messages with those of the confirmation screen, so a text
 * reworded in either place changes in the maps too. They are filled once, as the module loads, and
 * therefore have to come after nls. Frequencies are keyed by code, so "50" is shown as "Monthly".
 */
import { bundle } from "@/resources/bundle";
import { nls as confirmTexts } from "./confirm-screen";

/** Texts that several payment screens use. */
export const nls = bundle("payments-common", {
  transfer: "Transfer",
  reviewHeaderMsgPayNowSI:
    "Requests to initiate Repeat Transfer and Transfer Today have been initiated. Please review details before you confirm",
  note: "Purpose",
  reviewandtransfer: "Review",
  mylimits: "My Limits",
  viewLimits: "View Limits",
  payeeCategory: {
    INDIADOMESTIC: "Domestic",
    INTERNATIONAL: "International",
    INTERNAL: "Internal",
  },
  frequency: {
    "20": "Daily",
    "30": "Weekly",
    "40": "Fortnightly",
    "50": "Monthly",
    "60": "Bi-Monthly",
    "70": "Quarterly",
    "80": "Semi-Annually",
    "90": "Annually",
  },
  gone: "{name} is no longer in your list. Please choose who to pay.",
  favourite: {
    favoriteConfirm: "Are you sure you want to mark the transaction as favorite?",
    favoriteSuccess: "Transaction marked as favorite successfully.",
  },
  confirmScreen: {
    approvalMessages: {
      APPROVED: { successmsg: "You have successfully approved the transaction" },
      PENDING_APPROVAL: {
        statusmsg: "Pending Approval",
      },
      FAILED: { successmsg: "Rejected by host.", statusmsg: "Failed" },
    },
    corpMaker: "You have successfully initiated the transaction.",
    progressMessage: "Your transaction is in progress.",
    progressMessageimps: "Your transaction is in progress, Please go to IMPS inquiry screen for more Details.",
    SI: {
      success: "Your repeat transfer request has been successfully set.",
    },
    paynow: {
      success: "Your one time transfer is successful.",
      fail: "Your one time transfer has failed.",
      unknown: "Your one time transfer may have gone through. Please check before you try again.",
    },
    subHeader: { common: "Transfer Details", repeat: "Details for Repeat Transfer", today: "Details for Transfer Today" },
  },
  transfers: {
    domestic: "Other Bank Transfer",
    international: "International Transfer",
    internal: "Within Bank Transfer",
    internationalDraft: "International Demand Draft",
    domesticDraft: "Domestic Demand Draft",
  },
  help: {
    multipleTransfers: "Multiple Transfers",
    adhocTransfer: "Quick Pay",
    multipleTransfersText: "Click here to perform Multiple Transfers",
    adhocTransferText: "Click here for Quick Pay",
    impsInquiry: "IMPS Inquiry",
  },
});

/**
 * The groups don't have the same keys: APPROVED has only successmsg, PENDING_APPROVAL only
 * statusmsg, and FAILED has both. REJECT_BY_HOST thus gives "Rejected by host." in decided and
 * "Failed" in decidedStatus, while INITIATED and MID_LEVEL_APPROVED share "Pending Approval".
 * decided has no entry for those two, and decidedStatus has none for REJECT; looking up a missing
 * status gives undefined, so a caller needs another text for it.
 */
const { APPROVED, PENDING_APPROVAL, FAILED } = nls.confirmScreen.approvalMessages;

/** The messages to an approver of payments, payees and billers after the decision. */
export const decided = {
  FINAL_LEVEL_APPROVED: APPROVED.successmsg,
  REJECT: confirmTexts.confirm.decisions.REJECT,
  REJECT_BY_HOST: FAILED.successmsg,
};

/** The status of such a request in a few words, for its approver and its maker. */
export const decidedStatus = {
  INITIATED: PENDING_APPROVAL.statusmsg,
  FINAL_LEVEL_APPROVED: confirmTexts.confirm.status.FINAL_LEVEL_APPROVED,
  MID_LEVEL_APPROVED: PENDING_APPROVAL.statusmsg,
  REJECT_BY_HOST: FAILED.statusmsg,
};
