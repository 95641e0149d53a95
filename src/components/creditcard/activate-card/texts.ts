/*
 * Texts of the card activation.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys N and D are reason codes, which fetchActivateReasons hands to cardReasons with their
 * wording.
 */
export const nls = bundle("activate-card", {
  reasons: { N: "New", D: "Deactivated" },
  activateCard: {
    cardHeading: "Activate Card",
    activateMsg: "We are pleased to see you !",
    reason: "Reason",
    reason2: "Please Select Reason",
    comment: "Comment",
    activate: "Activate",
    transactionMessage: "Your request to activate card has been submitted.",
  },
});
