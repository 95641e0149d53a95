import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { ListedPlace, Position } from "@/framework/elements/api/places/positions";
import type { LocationKind } from "@/records/locations";

interface Named {
  name: string;
}

/** An ATM or a branch, as a search finds it. */
export interface Location extends ListedPlace {
  id: string;
  type: LocationKind;
  postalAddress: ListedPlace["postalAddress"] & { line3?: string; country: string };
  supportedServices: Named[];
  /** How far the bank has looked, in kilometres. */
  radius: number;
}

interface Found {
  addressDTO?: Location[];
}

/** What is asked: around a position, or everywhere. */
export interface Search {
  type: LocationKind;
  centre: Position | null;
  radius: number;
  /** Ids of services that the place must have, all of them. */
  services: readonly string[];
}

const resources = { ATM: "locator/atms", BRANCH: "locator/branches" };

export async function fetchLocations({ type, centre, radius, services }: Search): Promise<Location[]> {
  if (!centre && !services.length) {
    const { addressDTO = [] }: Found = await baseService.fetch({ url: "locator" });
    return addressDTO.filter((location) => location.type === type);
  }
  const { addressDTO = [] }: Found = await baseService.fetch({
    url: services.length ? "locator" : resources[type],
    query: { ...(centre && { latitude: centre.latitude, longitude: centre.longitude, radius }), supportedServices: services, type },
  });
  return addressDTO;
}

/** The places whose name or address holds every word. */
export function mentioning<Item extends ListedPlace>(words: string, places: readonly Item[]): Item[] {
  const wanted = words.toLowerCase().split(/\s+/).filter(Boolean);
  return places.filter(({ name, postalAddress: { line1, line2, city } }) => {
    const text = `${name} ${line1} ${line2} ${city}`.toLowerCase();
    return wanted.every((word) => text.includes(word));
  });
}

export const fetchServices = (type: LocationKind): Promise<{ id: string; name: string }[]> =>
  fetchList("serviceDTOs", {
    url: "locator/services",
    query: { type },
  });

export interface PlaceDetails {
  supportedServices?: Named[];
  branchPhone?: { number?: string }[];
  workDays?: string[];
  /** Opening and closing time with a hyphen between them; the main hours come first. */
  workTimings?: string[];
  additionalDetails?: string[];
}

export async function fetchDetails({ id, type }: Pick<Location, "id" | "type">): Promise<PlaceDetails> {
  const answer: { atmLocatorDTO?: PlaceDetails; branchDTO?: PlaceDetails } = await baseService.fetch(
    { url: `${resources[type]}/{id}` },
    { id },
  );
  return answer.atmLocatorDTO ?? answer.branchDTO ?? {};
}
