/*
 * Changes a location that is fetched afresh, so that editing starts from the bank's current record
 * and not from the one shown before. The entry holds what is edited, while the location beside it
 * stays as it was fetched.
 */
import { flow } from "@/framework/elements/api/forms/flow";
import { type BankLocation, fetchLocation } from "@/records/locations";
import { nls as generic } from "@/resources/nls/generic";
import { locationEntryOf, locationOf } from "../entry";
import { LocationFields } from "../location-fields";
import { locationRows } from "../location-rows";
import { nls } from "../locations.texts";
import { updateLocation } from "../model";
import { present } from "../present";

/** Changes an existing ATM or branch. */
export default flow({
  transactionName: nls.header,
  heading: nls.edit,
  banner: nls.reviewBanner,
  buttons: { review: generic.common.save },
  read:
    ({ location }: { location: BankLocation }) =>
    async () => ({ location: await fetchLocation(location) }),
  initialValues: ({ location }: { location: BankLocation }) => ({ location, entry: locationEntryOf(location) }),
  // Without isNew the ID can't be edited; placeOf builds the address of the update from it.
  fields: ({ entry, location }) => <LocationFields entry={entry} type={location.type} />,
  // The fetched location fills in what the form lacks. Without it, bankCode would be sent empty
  // and the version would be missing.
  request: ({ entry, location }) => locationOf(entry, location.type, location),
  before: present,
  rows: locationRows,
  send: updateLocation,
});
