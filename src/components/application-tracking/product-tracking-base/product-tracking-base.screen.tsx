/*
 * Shows a single application that was opened from the tracker's list. The keys from the
 * parameters, the user's party ID and the settings passed as the root model go to `follow`, whose
 * function `reading` runs. `Loaded` hands the result to the dashboard. Repeated readings update
 * the same record, so panels that hold it see the new values.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, screen } from "@/framework/screen";
import type { TrackedKeys } from "@/records/applications";
import { ApplicationDashboard } from "../application-dashboard/application-dashboard";
import { nls } from "../application-dashboard/texts";
import { follow } from "../tracked";
import type { TrackerSettings } from "../tracker-settings";

const productTracking = ({ params, dashboard, rootModel: settings }: ComponentParams<TrackedKeys, TrackerSettings>) => ({
  tracked: reading(follow(params, dashboard.userData.userProfile!.partyId.value, settings)),
});

/** One application. It's read again each time the user returns to it. */
export default screen(
  productTracking,
  ({ tracked }) => <Loaded reading={tracked}>{(application) => <ApplicationDashboard tracked={application} />}</Loaded>,
  { heading: nls.headingText, reads: "tracked" },
);
