import type { ListedPlace, Position } from "@/base-models/positions";
import { fetchList, fetchOnlyRecord } from "@/base-models/service-base";

export type LocationKind = "ATM" | "BRANCH";

export interface LocationService {
  id: string;
  name: string;
}

/** A branch or ATM, as maintained by the bank's staff. */
export interface BankLocation {
  id: string;
  name: string;
  bankCode: string;
  type: LocationKind;
  postalAddress: { line1: string; line2: string; line3: string; line4: string; city: string; country: string };
  geoCoordinate: { latitude: number | null; longitude: number | null };
  supportedServices?: LocationService[];
  /** Opening and closing time, joined by `-`, e.g. `09:30-13:30`. */
  workTimings?: string[];
  /** The days for the opening time at the same position. If the two lists differ in length, all days apply to all opening times. */
  workDays?: string[];
  branchPhone?: { number: string }[];
  additionalDetails?: string[];
  /** The version that was read before a change. */
  version?: string;
}

export const weekdays = ["Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday", "Sunday"] as const;
export type Weekday = (typeof weekdays)[number];

const dayIn = (text: string) => weekdays.findIndex((day) => text.trim().slice(0, 3).toLowerCase() === day.slice(0, 3).toLowerCase());

/** Returns the days in a text such as "Monday, Tuesday" or "Monday to Friday". */
const daysIn = (text: string): Weekday[] =>
  text.split(",").flatMap((part) => {
    const [first = -1, last = first] = part.split(/ to |[-–]/i).map(dayIn);
    return first < 0 ? [] : weekdays.slice(first, last + 1);
  });

/** Returns each opening time of a branch with its days. */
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
  /** The radius that was searched, in kilometres. */
  radius: number;
}

/** Criteria for a search for ATMs or branches, either around a position or everywhere. */
export interface LocationSearch {
  type: LocationKind;
  centre: Position | null;
  radius: number;
  /** IDs of services. Only places that have all of them are found. */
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

/** Reads a single ATM or branch, with more details than in lists. The main opening hours come first. */
export const fetchLocation = ({ id, type }: Pick<BankLocation, "id" | "type">): Promise<BankLocation> =>
  fetchOnlyRecord({ url: `${resources[type]}/{id}` }, { id });

export interface DeliveryAddress extends PostalAddress {
  /** The branch where the delivery is kept for the customer. */
  branch?: string;
  branchName?: string;
}

/** How something is delivered, as it's sent to the bank, which has its own code for the address on record. */
export interface DeliveryRequest {
  /** `BRN`: at a branch, `COR`: to the address on record, `OTH`: to another address. */
  deliveryOption: "BRN" | "COR" | "OTH";
  address: PostalAddress;
}
