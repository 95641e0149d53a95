/*
 * Fetches a location by its ID and type, shows its details and lets the user edit or delete it.
 * Loaded passes the fetched record on, so both actions get the whole location and not just the two
 * parameters. The notice about a pending request uses the address from placeOf, which is also
 * where updates and deletions are sent.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { type BankLocation, fetchLocation } from "@/records/locations";
import { nls as generic } from "@/resources/nls/generic";
import { locationRows } from "../location-rows";
import { nls } from "../locations.texts";
import { deleteLocation, placeOf } from "../model";

const locationRead = ({ params }: ComponentParams<Pick<BankLocation, "id" | "type">>) => ({
  location: reading(() => fetchLocation(params)),
});

export default screen(
  locationRead,
  (vm, dashboard) => (
    <Loaded reading={vm.location}>
      {(location) => (
        <>
          <PendingApproval endpoint={placeOf(location)} />
          <RecordPage
            heading={nls.view}
            rows={locationRows(location)}
            onEdit={() => dashboard.loadComponent("location-update", { location })}
            actions={[
              {
                label: nls.delete,
                final: true,
                yes: generic.common.yes,
                question: nls.deleteQuestion,
                transactionName: nls.header,
                // The record supplies both parts of the address: ATM A777 is deleted at
                // locator/atms/A777.
                onClick: () => deleteLocation(location),
              },
            ]}
          />
        </>
      )}
    </Loaded>
  ),
  { reads: "location" },
);
