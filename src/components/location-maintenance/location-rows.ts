import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { countryName } from "@/framework/elements/api/places/postal-address";
import type { BankLocation } from "@/records/locations";
import { nls } from "./locations.texts";

/** A location as it is viewed, reviewed and approved. */
export const rowsOf = (location: BankLocation): SectionedRows => {
  const { postalAddress: address, geoCoordinate, workTimings = [], workDays = [], branchPhone = [] } = location;
  const labels = nls.read[location.type];
  const isPaired = workDays.length === workTimings.length;
  return [
    { label: labels.id, value: location.id },
    { label: labels.name, value: location.name },
    { label: nls.days, value: isPaired ? "" : workDays.join(", ") },
    { label: nls.workTimings, value: workTimings.map((timing, at) => (isPaired && workDays[at] ? `${workDays[at]}: ${timing}` : timing)) },
    { label: nls.phone, value: branchPhone[0]?.number },
    { label: nls.alternatePhone, value: branchPhone[1]?.number },
    { label: nls.services, value: location.supportedServices.map(({ name }) => name) },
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
