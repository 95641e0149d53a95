/*
 * Holds the English texts for the step about the property.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen spreads this whole bundle into the labels of OwnersFields, so a key that seems unused
 * there may still be needed.
 */
export const nls = bundle("property-info", {
  propertyInfoSubmit: "Click here to submit Property information",
  propertyDetails: "Property Details",
  ownershipType: "Ownership Type",
  single: "Single",
  joint: "Joint",
  ownersOfTheProperty: "Owners of the Property",
  typeOfTheProperty: "Type of Property",
  subTypeOfTheProperty: "Sub-Type",
  purchasePrice: "Purchase Price",
  addressOfTheProperty: "Address of the Property",
  primaryPlaceOfResidence: "Is this your primary place of residence?",
});
