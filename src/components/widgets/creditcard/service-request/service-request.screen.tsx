/*
 * Fetches the service requests with status `PE` and entity `CR` and shows their number on a tile.
 * The tile leads to the full list if that screen can be opened.
 */
import { IconClipboardList } from "@tabler/icons-react";
import { reading } from "@/base-models/calls/reading";
import { nls } from "@/components/creditcard/service-request-list/texts";
import { Card } from "@/framework/elements/api/display/card";
import { canOpen } from "@/framework/elements/api/links/offered";
import { screen } from "@/framework/screen";
import { findServiceRequests } from "@/records/service-requests";

const { serviceRequest: labels } = nls;

/**
 * Inferred from the function below, so it follows each change to the view model by itself.
 */
export type PendingRequests = ReturnType<typeof pendingRequests>;

const pendingRequests = () => ({
  requests: reading(() => findServiceRequests({ status: "PE", entity: "CR" })),
  // Gives an empty array until the reading has a value. A length of 0 can thus also mean "not
  // loaded", which is why the view tests `requests.value` first.
  get serviceRequests() {
    return this.requests.value ?? [];
  },
});

/** How many requests about credit cards the bank still has to complete. */
export default screen(
  pendingRequests,
  (vm, dashboard) => {
    // An empty array is truthy, so a customer without pending requests still gets the tile, with 0
    // on it. Only a missing value hides it.
    if (!vm.requests.value) return null;
    // The whole view model goes along as the third argument, so the list screen is handed the
    // requests that were read here.
    const open = () => dashboard.loadComponent("creditcard/service-request-list", {}, vm);
    return (
      <Card
        title={labels.card_title}
        description={labels.card_description}
        count={vm.serviceRequests.length}
        icon={<IconClipboardList aria-label={labels.card_imgDesc} />}
        linkText={labels.card_viewall}
        onClick={canOpen("service-request-list") ? open : undefined}
      />
    );
  },
  { reads: "requests" },
);
