/*
 * Holds the texts for a card's extras, including the one shown when an offer allows neither add-on
 * cards nor balance transfers.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("customize-card", {
  isaddOnAllowed: "Add an authorized user",
  authorizedUsers: "Authorized Users",
  addOnInfo1: "You may add up to {noOfCards} additional card holders.",
  addOnInfo2: "The primary card holder will be responsible for all transactions including interest and fees charges.",
  noCustomizationSupported: "No Customization is supported for this offer.",
});
