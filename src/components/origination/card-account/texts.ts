/*
 * Holds the wording of the card delivery step. The keys of `deliveryModes` and `statementModes`
 * are also the codes that the model accepts from the bank.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-account", {
  cardDeliveryMode: "Card Delivery Mode",
  cardDelBranch: "Card Delivery Branch",
  pinDeliveryMode: "Pin Delivery Mode",
  pinDelBranch: "Pin Delivery Branch",
  statementDeliveryMode: "Statement Delivery Mode",
  selectBranch: "Select a Branch",
  deliveryModes: { HOME: "Home Address", BRANCH: "Branch" },
  statementModes: { ONLINE: "Online", POST: "Courier", BOTH: "Both" },
});
