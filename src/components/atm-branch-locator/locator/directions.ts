import { shellDevice } from "@/base-models/device";
import type { FoundLocation } from "@/records/locations";

/**
 * Returns a link to directions: in the phone's own map or, in a browser, on the external map page that the bank has chosen. Empty if there
 * is none.
 */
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
