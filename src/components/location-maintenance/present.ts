import type { BankLocation } from "@/records/locations";
import { locationEntryOf, locationOf } from "./entry";
import { fetchLocation, fetchSupportedServices } from "./model";
import { namesOf } from "./service-names";

/** A location as the bank has it, written as one that is sent. */
export async function present(location: BankLocation): Promise<BankLocation> {
  const [known, services] = await Promise.all([fetchLocation(location), fetchSupportedServices(location.type)]);
  return locationOf(locationEntryOf(known), known.type, namesOf(services), known);
}
