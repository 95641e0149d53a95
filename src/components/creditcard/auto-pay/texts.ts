/*
 * Holds the texts of the auto pay form, its review and its confirmation. The keys MAD, TAD and SAD
 * are also the values of the amount types, and the flow looks up their labels by value. Renaming
 * one of them would therefore break the radio options and the display of an existing order.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("auto-pay", {
  autopay: {
    cardHeading: "Auto Pay",
    regMsgLine1: "You currently are not registered for Auto Pay.",
    regMsgLine2: "Would you like to register?",
    payAmtTypeSelect: "Select Amount for Auto Pay",
    payAmtType: "Amount for Auto Pay",
    sourceAccount: "Account Number",
    MAD: "Minimum Due",
    TAD: "Total Due",
    SAD: "Specify",
    amount: "Amount",
    deregister: "Deregister",
    update: "Update",
    createAuto: "Create Auto Pay",
    updateAuto: "Update Auto Pay",
    delete: "Delete Auto Pay",
    reviewHeader: "Review",
    reviewHeading: "You have initiated a request for auto payment. Please review details before you confirm!",
    reviewHeading2: "You have initiated a request to deregister auto payment. Please review details before you confirm!",
    stillPaid:
      "Your request to delete the auto pay has been submitted. Bills that are due before the bank has processed it will still be paid.",
    inactiveCard: "This facility is not available on this card.",
  },
});
