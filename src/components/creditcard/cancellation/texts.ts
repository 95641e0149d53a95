/*
 * Holds the texts for cancelling a card. RLC, SRC, CHG and OTH are reason codes as well as keys:
 * the flow picks these four by name and sends the chosen code to the bank.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cancel-card", {
  cancelCard: {
    RLC: "Permanent Relocation",
    SRC: "Unhappy with services",
    CHG: "Too many charges",
    OTH: "Other",
    cardHeading: "Cancel Card",
    cancelHeadText1: "We are sad to see you go!",
    cancelHeadText2: "Help us by providing a reason for cancellation",
    addOnCards: "Add-on cards will be closed too.",
    continue: "Continue",
    reason: "Reason",
    specifyReason: "Specify Reason",
    comment: "Comments",
    transactionMessage: "Your request to cancel card has been submitted.",
    reason2: "Please Select Reason",
    reviewHeading: "You initiated a request for credit card cancellation. Please review details before you confirm!",
  },
});
