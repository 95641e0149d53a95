/*
 * Holds the English labels and error texts for choosing how cards, PINs and statements are
 * delivered. Labels of choices are keyed by upper-case codes, and a key can differ from its
 * wording: `CURRENT_ADDRESS` reads "Temporary Address".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-delivery-preferences", {
  cardDelivery: "Card Delivery",
  pinDelivery: "Pin Delivery",
  statementDelivery: "Statement Delivery",
  selectBranch: "Select Branch",
  modes: { HOME: "Home", BRANCH: "Branch", CURRENT_ADDRESS: "Temporary Address" },
  statementModes: { ONLINE: "Online", POST: "Post", BOTH: "Both" },
  messages: {
    cardDelivery: "Please select a valid card delivery mode",
    pinDelivery: "Please select a valid pin delivery mode",
    statementDelivery: "Please select a valid statement delivery mode",
    selectBranch: "Please select a valid bank branch",
  },
});
