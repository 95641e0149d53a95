/*
 * Asks for a period, a user type, a segment and a report type. Only `reportType` is marked as
 * required, and its choices come from fixed texts instead of a fetch.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { fetchUserSegments, fetchUserTypes } from "@/records/roles";
import { parameterScreen } from "../parameter-screen";
import { nls } from "../parameters.texts";

export default parameterScreen({
  duration: true,
  parameters: [
    { name: "userType", options: fetchUserTypes },
    { name: "userSegments", options: () => fetchUserSegments() },
    { name: "reportType", required: true, options: async () => optionsOf(nls.reportTypes) },
  ],
});
