/*
 * Texts of the add-on card request, including the wording of the relationships.
 */
import { bundle } from "@/resources/bundle";

/**
 * The flow picks FATHER, MOTHER, SON, DAUGHTER and SPOUSE by name to reword the bank's codes. In
 * cannotExceed, {currency} receives a whole formatted amount, not just a currency code.
 */
export const nls = bundle("add-on-card", {
  addonCard: {
    cardHeading: "Apply for Add-On Card",
    cardfor: "Relationship",
    cardforSelect: "Please select the value",
    nameOnCard: "Name on Card",
    reqCreditLimit: "Required Credit Limit",
    reqCashLimit: "Required Cash Limit",
    transactionMessage: "Your new add on card request has been submitted.",
    cannotExceed: "(Cannot exceed {currency})",
    apply: "Apply",
    newCreditLimit: "New Credit Limit",
    newCashLimit: "New Cash Limit",
    addOnConfirm: "Add-on card",
    FATHER: "Father",
    MOTHER: "Mother",
    SON: "Son",
    DAUGHTER: "Daughter",
    SPOUSE: "Spouse",
    reviewHeading: "You initiated a request for add on card. Please review details before you confirm!",
  },
});
