import { type BankLocation, fetchLocation } from "@/records/locations";
import { locationEntryOf, locationOf } from "./entry";
import { findLocation } from "./model";

/** Returns a location as stored at the bank, in the same shape as one that is sent. */
export async function present(location: BankLocation): Promise<BankLocation> {
  const { type } = location.type ? location : await findLocation(location.id);
  const whole = await fetchLocation({ ...location, type });
  return locationOf(locationEntryOf(whole), whole.type, whole);
}
