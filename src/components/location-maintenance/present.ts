import { entryOf, locationOf } from "./entry";
import { fetchLocation, fetchSupportedServices, type Location } from "./model";
import { namesOf } from "./service-names";

/** A location as the bank has it, written as one that is sent. */
export async function present(location: Location): Promise<Location> {
  const [known, services] = await Promise.all([fetchLocation(location), fetchSupportedServices(location.type)]);
  return locationOf(entryOf(known), known.type, namesOf(services), known);
}
