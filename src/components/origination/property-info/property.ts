/*
 * Converts between the property as the form edits it and the record kept in the application's
 * requirements. readProperty turns the stored record into form values, newProperty supplies the
 * starting values, and saveProperty builds the record again and hands it to addRequirements.
 * Owners and address have different shapes on the two sides, so each direction needs its own
 * conversion, and a new detail has to be added to both.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { type AddressEntry, emptyAddress } from "@/framework/elements/api/places/address-input";
import type { PropertyRecord } from "@/records/applications";
import { countryOfStates } from "@/records/parties";
import { addRequirements, type Requirements } from "../application";
import { contactEntryOf, postalAddressOf } from "../contact-info/model";
import { type Owners, ownershipOf, ownersOf } from "../owners";
import type { StepContext } from "../step";

/** The property that a home loan is for. */
export interface Property {
  owners: Owners;
  propertyType: string;
  propertySubType: string;
  /**
   * Null until an amount is entered. The form requires it, and saveProperty relies on that.
   */
  price: number | null;
  address: AddressEntry;
  /** True if the applicant will live there. */
  primaryResidence: boolean;
}

/** True if the applicant can live there, unlike in a shop or on a plot. */
export const isHome = ({ propertyType }: Property): boolean => propertyType === "RESIDENTIAL_PROPERTY";

export const newProperty = ({ application }: StepContext): Property => ({
  owners: ownersOf(application),
  propertyType: "",
  propertySubType: "",
  price: null,
  // The applicant has chosen a state only if the products depend on it.
  address: { ...emptyAddress(), ...(application.state && { country: countryOfStates, state: application.state }) },
  primaryResidence: true,
});

export async function readProperty({ application }: StepContext): Promise<Property | undefined> {
  const held: PropertyRecord | undefined = application.requirements?.propertyDetails;
  // A record without an address isn't turned into form values; the result is undefined, the same
  // as if nothing were stored.
  if (!held?.address) return undefined;
  const { propertyType, propertySubType, purchasePrice, ownership, address, primaryResidence } = held;
  return {
    owners: ownersOf(application, ownership),
    propertyType,
    propertySubType,
    price: purchasePrice.amount,
    address: contactEntryOf(address),
    primaryResidence,
  };
}

export interface PropertySettings {
  /** True if the names of the property's type and sub-type are sent, too. */
  named: boolean;
}

/**
 * Gives an empty string if the list has no entry with this code, or an entry without a
 * description.
 */
const nameOf = async <List extends string>(list: List, code: string): Promise<string> =>
  (await enumeration(list)).find((entry) => entry.code === code)?.description ?? "";

async function namesOf({ propertyType, propertySubType }: Property): Promise<Pick<Requirements, "selectedValues">> {
  // The two lookups don't depend on each other, so they run side by side. If either fails, the
  // whole call fails and saveProperty stops before storing anything.
  const [propertyTypeName, propertySubTypeName] = await Promise.all([
    nameOf("propertyType", propertyType),
    nameOf("propertySubType", propertySubType),
  ]);
  return { selectedValues: { propertyTypeName, propertySubTypeName } };
}

export async function saveProperty(property: Property, { application, settings }: StepContext<PropertySettings>): Promise<void> {
  const { owners, propertyType, propertySubType, price, address, primaryResidence } = property;
  // The residence answer starts as true for each type, so it is combined with isHome here: a shop
  // is stored with false although the form still holds true. The price is asserted, not checked,
  // so callers must validate the form first.
  const propertyDetails: PropertyRecord = {
    propertyType,
    propertySubType,
    purchasePrice: { amount: price!, currency: application.currency },
    ownership: ownershipOf(application, owners),
    address: postalAddressOf(address),
    primaryResidence: isHome(property) && primaryResidence,
  };
  // Without the setting, the empty object adds no selectedValues key and no lists are looked up.
  const names = settings.named ? await namesOf(property) : {};
  return addRequirements(application, { settlementRequired: false, propertyDetails, ...names });
}
