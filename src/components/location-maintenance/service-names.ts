/*
 * Maps service ids to names; of duplicate ids, the last wins.
 */
import type { LocationService } from "@/records/locations";

export const namesOf = (services: readonly LocationService[]): ReadonlyMap<string, string> =>
  new Map(services.map(({ id, name }) => [id, name]));
