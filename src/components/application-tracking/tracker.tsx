/*
 * Builds the screen that lists a customer's applications and opens the chosen one. The list is
 * read without regard to `settings`, which are only passed on when an entry is opened. The next
 * screen then uses them to choose the panels and to find the pending actions.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { fromAddress, type Screen, screen, viewModel } from "@/framework/screen";
import { ApplicationList } from "./application-list/application-list";
import { fetchApplications } from "./application-list/model";
import { nls } from "./application-tracking-base/texts";
import type { TrackerSettings } from "./tracker-settings";

/**
 * Creates the screen `application-tracking-base`, on which customers follow their applications. The product and each market have their own
 * settings for it.
 */
export const tracker = (settings: TrackerSettings): Screen =>
  fromAddress(
    { context: /\w+/ },
    screen(
      () => viewModel({ applications: reading(fetchApplications) }),
      (vm, dashboard) => (
        <Loaded reading={vm.applications}>
          {(found) => (
            <ApplicationList
              applications={found}
              onOpen={({ submissionId, applicationId }) => {
                // The next screen puts these keys into addresses and compares them with plain
                // strings, so it gets the values instead of the whole identifiers.
                const place = { submissionId: submissionId.value, applicationId: applicationId.value };
                dashboard.loadComponent("product-tracking-base", place, settings);
              }}
            />
          )}
        </Loaded>
      ),
      { heading: nls.myApplications, reads: "applications" },
    ),
    true,
  );
