/*
 * Holds the table of property types and checks a property entered in an application against it and
 * against the application's applicants. The checks run in order, and the first that fails refuses
 * the property.
 */
import type { Amount } from "@/base-models/values";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import type { Submission } from "./submissions";

/** Properties that the bank lends for, by type. */
export const propertyTypes = [
  {
    code: "RESIDENTIAL_PROPERTY",
    description: "Residential Property",
    subTypes: { APARTMENT: "Apartment", HOUSE: "House", ROW: "Terrace" },
  },
  { code: "COMMERCIAL_PROPERTY", description: "Commercial Property", subTypes: { SHOP: "Shop", OFFICE: "Office" } },
  { code: "LAND", description: "Land", subTypes: { PLOT: "Building Plot" } },
];

interface Property {
  propertyType?: string;
  propertySubType?: string;
  purchasePrice?: Amount;
  ownership?: { partyId: string }[];
}

export function checkProperty({ applicants }: Submission, property: Property): void {
  const { propertyType = "", propertySubType = "", purchasePrice, ownership = [] } = property;
  // A missing type becomes "", which matches no code. HOUSE is refused for LAND, which only has
  // PLOT.
  if (!(propertySubType in findOrRefuse(propertyTypes, propertyType, "code").subTypes))
    refuse("PERN_PRO_0001", "There is no property of this kind.");
  // Written as `!(… > 0)` so that NaN is refused as well as 0 and negative amounts.
  if (!purchasePrice || !(purchasePrice.amount > 0)) refuse("PERN_PRO_0002", "What does the property cost?");
  // `every` is true for an empty list, so the length check catches a property without owners.
  if (!ownership.length || !ownership.every(({ partyId }) => applicants.some(({ applicantId }) => applicantId.value === partyId)))
    refuse("PERN_PRO_0003", "Only applicants can own the property.");
}
