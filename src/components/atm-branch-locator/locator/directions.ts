import { shellDevice } from "@/base-models/device";
import type { FoundLocation } from "@/records/locations";

/** Leads to the phone's own map or, in a browser, to the outside map page that the bank has chosen, if any. */
export function directionsTo(
  { name, geoCoordinate: { latitude, longitude }, postalAddress }: FoundLocation,
  mapPage: string,
): string | undefined {
  const { line1, line2, line3 = "", city, country } = postalAddress;
  const address = [name, line1, line2, line3, city, country].flatMap((part) => part?.trim() || []).join(",");
  const destination = `${latitude},${longitude}`;
  const query = `q=${encodeURIComponent(`${destination}(${address})`)}`;
  if (shellDevice === "ANDROID") return `geo:${destination}?${query}`;
  if (shellDevice === "IOS") return `maps://?daddr=${destination}`;
  return mapPage && `${mapPage}${mapPage.includes("?") ? "&" : "?"}${query}`;
}
