import { observable } from "mobx";
import { type BankLocation, type LocationKind, type LocationService, openingHours, type Weekday, weekdays } from "@/records/locations";

interface Hours {
  days: Weekday[];
  opens: string;
  closes: string;
}

/** A location while it is being entered, as the form's fields edit it. */
export interface LocationEntry {
  id: string;
  name: string;
  address: BankLocation["postalAddress"];
  latitude: number | null;
  longitude: number | null;
  services: LocationService[];
  hours: Hours[];
  phone: string;
  alternatePhone: string;
  additionalDetails: string;
}

const hoursOf = (location: BankLocation): Hours[] =>
  openingHours(location).map(({ timing, days }) => {
    const [opens = "", closes = ""] = timing.split("-");
    return { days, opens, closes };
  });

/** Returns the days in the order of the week, whichever was ticked first. */
export const daysText = (days: readonly Weekday[]): string => weekdays.filter((day) => days.includes(day)).join(", ");

export const newHours = (): Hours => ({ days: [], opens: "", closes: "" });

/** Zero is a valid coordinate, too: on the equator or the prime meridian. */
const degrees = (value?: number | string | null) => (value === "" || value == null ? null : Number(value));

export const locationEntryOf = (location?: BankLocation): LocationEntry =>
  observable({
    id: location?.id ?? "",
    name: location?.name ?? "",
    address: { line1: "", line2: "", line3: "", line4: "", city: "", country: "", ...location?.postalAddress },
    latitude: degrees(location?.geoCoordinate.latitude),
    longitude: degrees(location?.geoCoordinate.longitude),
    services: location?.supportedServices ?? [],
    hours: location ? hoursOf(location) : [],
    phone: location?.branchPhone?.[0]?.number ?? "",
    alternatePhone: location?.branchPhone?.[1]?.number ?? "",
    additionalDetails: location?.additionalDetails?.[0] ?? "",
  });

/**
 * Returns a location as it is sent to the bank. Only branches have hours and phones. If the bank already has the location, everything that
 * the form doesn't show stays.
 */
export function locationOf(entry: LocationEntry, type: LocationKind, known?: BankLocation): BankLocation {
  const { id, name, address, latitude, longitude, services, hours, phone, alternatePhone, additionalDetails } = entry;
  return {
    bankCode: "",
    ...known,
    id: id.trim(),
    name: name.trim(),
    type,
    postalAddress: { ...address },
    geoCoordinate: { latitude, longitude },
    supportedServices: services.map(({ id, name }) => ({ id, name })),
    ...(type === "BRANCH" && {
      workTimings: hours.map(({ opens, closes }) => `${opens}-${closes}`),
      workDays: hours.map(({ days }) => daysText(days)),
      branchPhone: [...[phone, alternatePhone].filter(Boolean).map((number) => ({ number })), ...(known?.branchPhone?.slice(2) ?? [])],
      additionalDetails: [...(additionalDetails ? [additionalDetails] : []), ...(known?.additionalDetails?.slice(1) ?? [])],
    }),
  };
}
