/*
 * Builds the tracker from the guided settings; persons comes last, so it replaces any value there.
 */
import { tracker } from "@/components/application-tracking/tracker";
import { guided } from "@/components/application-tracking/tracker-settings";

export default tracker({ ...guided, persons: { ofApplicants: true } });
