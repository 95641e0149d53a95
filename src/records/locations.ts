import type { ListedPlace, Position } from "@/base-models/positions";
import { fetchList, fetchOnlyRecord } from "@/base-models/service-base";

export type LocationKind = "ATM" | "BRANCH";

export interface LocationService {
  id: string;
  name: string;
}

/** Where customers find the bank, as staff keep it. */
export interface BankLocation {
  id: string;
  name: string;
  bankCode: string;
  type: LocationKind;
  postalAddress: { line1: string; line2: string; line3: string; line4: string; city: string; country: string };
  geoCoordinate: { latitude: number | null; longitude: number | null };
  supportedServices?: LocationService[];
  /** Opening and closing time, joined by "-". */
  workTimings?: string[];
  /** The days of the timing at the same place, or those on which all timings hold. */
  workDays?: string[];
  branchPhone?: { number: string }[];
  additionalDetails?: string[];
  /** Of the record as it was read for a change. */
  version?: string;
}

export const weekdays = ["Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday", "Sunday"] as const;
export type Weekday = (typeof weekdays)[number];

const dayIn = (text: string) => weekdays.findIndex((day) => text.trim().slice(0, 3).toLowerCase() === day.slice(0, 3).toLowerCase());

/** The days in "Monday, Tuesday" or "Monday to Friday". */
const daysIn = (text: string): Weekday[] =>
  text.split(",").flatMap((part) => {
    const [first = -1, last = first] = part.split(/ to |[-–]/i).map(dayIn);
    return first < 0 ? [] : weekdays.slice(first, last + 1);
  });

/** When a branch is open: each timing with its days. */
export function openingHours({
  workTimings = [],
  workDays = [],
}: Pick<BankLocation, "workTimings" | "workDays">): { timing: string; days: Weekday[] }[] {
  const isPaired = workDays.length === workTimings.length;
  return workTimings.map((timing, at) => ({ timing, days: daysIn(isPaired ? workDays[at]! : workDays.join()) }));
}

export interface PostalAddress {
  line1: string;
  line2?: string | null;
  line3?: string | null;
  line4?: string | null;
  city: string;
  state?: string | null;
  country: "US" | (string & {});
  zipCode?: string | null;
}

/** A branch of the bank. */
export interface Branch {
  id: string;
  branchName: string;
  branchAddress?: { postalAddress: PostalAddress };
}

/** An ATM or a branch, as a search finds it. */
export interface FoundLocation extends ListedPlace {
  id: string;
  type: LocationKind;
  postalAddress: ListedPlace["postalAddress"] & { line3?: string; country: string };
  supportedServices?: LocationService[];
  /** How far the bank has looked, in kilometres. */
  radius: number;
}

/** What is asked: around a position, or everywhere. */
export interface LocationSearch {
  type: LocationKind;
  centre: Position | null;
  radius: number;
  /** Ids of services that the place must have, all of them. */
  services: readonly string[];
}

const resources = { ATM: "locator/atms", BRANCH: "locator/branches" } as const;

export async function fetchLocations({ type, centre, radius, services }: LocationSearch): Promise<FoundLocation[]> {
  if (!centre && !services.length) {
    const all: FoundLocation[] = await fetchList("addressDTO", { url: "locator" });
    return all.filter((location) => location.type === type);
  }
  return fetchList("addressDTO", {
    url: services.length ? "locator" : resources[type],
    query: { ...(centre && { latitude: centre.latitude, longitude: centre.longitude, radius }), supportedServices: services, type },
  });
}

export const fetchLocationServices = (type: LocationKind): Promise<LocationService[]> =>
  fetchList("serviceDTOs", { url: "locator/services", query: { type } });

/** An ATM or a branch by itself, of which the bank tells more than in lists. The main hours come first. */
export const fetchLocation = ({ id, type }: Pick<BankLocation, "id" | "type">): Promise<BankLocation> =>
  fetchOnlyRecord({ url: `${resources[type]}/{id}` }, { id });

export interface DeliveryAddress extends PostalAddress {
  /** The branch that keeps it for the customer. */
  branch?: string;
  branchName?: string;
}

/** What the bank is told: an address that it has on record goes by another name there. */
export interface DeliveryRequest {
  /** At a branch, to the address on record, or to another one. */
  deliveryOption: "BRN" | "COR" | "OTH";
  address: PostalAddress;
}
