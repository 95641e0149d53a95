/*
 * Turns a location into labelled values, shared by the page that shows it and the flows that add
 * and change it. Absent details stay in the list with an undefined or empty value, so an ATM gives
 * the same rows in the same order as a branch.
 */
import { withLabel } from "@/base-models/formatters";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { type BankLocation, openingHours } from "@/records/locations";
import { daysText } from "./entry";
import { nls } from "./locations.texts";

/** The details of a location, for its view, review and approval. */
export const locationRows = (location: BankLocation): SectionedRows => {
  // The default lets the lookups by position give undefined for a location without phones.
  const { postalAddress: address, geoCoordinate, branchPhone = [] } = location;
  // The ID and the name are labelled by type, such as ATM Name.
  const labels = nls.read[location.type];
  // A coordinate of 0 is shown as 0, since ?? replaces only null and undefined.
  return [
    { label: labels.id, value: location.id },
    { label: labels.name, value: location.name },
    { label: nls.workTimings, value: openingHours(location).map(({ timing, days }) => withLabel(daysText(days), timing)) },
    { label: nls.phone, value: branchPhone[0]?.number },
    { label: nls.alternatePhone, value: branchPhone[1]?.number },
    { label: nls.services, value: (location.supportedServices ?? []).map(({ name }) => name) },
    { label: nls.line1, value: address.line1 },
    { label: nls.line2, value: address.line2 },
    { label: nls.line3, value: address.line3 },
    { label: nls.line4, value: address.line4 },
    { label: nls.city, value: address.city },
    { label: nls.country, value: address.country && countryName(address.country) },
    { label: nls.latitude, value: String(geoCoordinate.latitude ?? "") },
    { label: nls.longitude, value: String(geoCoordinate.longitude ?? "") },
    { label: nls.additionalDetails, value: location.additionalDetails?.[0] },
  ];
};
