/*
 * Supplies the display text "My Applications" through the shared bundle helper.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-tracking-base", {
  myApplications: "My Applications",
});
