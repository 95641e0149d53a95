/*
 * Asks for a required frequency, optional details of the user and touch point, and a period with
 * its own labels. Fixed options are wrapped in async functions because a parameter loads its
 * options through a promise.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { fetchUserSegments } from "@/records/roles";
import { touchPoints } from "../lists";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: true,
  names: [nls.labels.startDate, nls.labels.endDate],
  parameters: [
    { name: "frequency", required: true, options: async () => optionsOf(nls.frequencies) },
    { name: "partyId" },
    { name: "partyName" },
    { name: "touchPoint", options: touchPoints },
    { name: "userSegment", options: () => fetchUserSegments() },
    { name: "userId" },
  ],
});
