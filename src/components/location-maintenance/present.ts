import type { BankLocation } from "@/records/locations";
import { fetchLocationServices } from "@/records/locations";
import { locationEntryOf, locationOf } from "./entry";
import { fetchLocation, findLocation } from "./model";
import { namesOf } from "./service-names";

/** A location as the bank has it, written as one that is sent. */
export async function present(location: BankLocation): Promise<BankLocation> {
  const { type } = location.type ? location : await findLocation(location.id);
  const [known, services] = await Promise.all([fetchLocation({ ...location, type }), fetchLocationServices(type)]);
  return locationOf(locationEntryOf(known), known.type, namesOf(services), known);
}
