/*
 * Holds the wording of the step that starts a new template. `fetchBeginnings` replaces `{name}` in
 * `present` with a page's name, so keep that placeholder.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("select-persona", {
  creation: "Dashboard Creation",
  noType: "Please select a dashboard type to continue",
  segment: "Segment Based Modules",
  role: "Application Role Based Modules",
  userType: "User Type Based Modules",
  selectModule: "Select Module",
  noModules: "No Modules Available",
  beginWith: "Begin With",
  nothing: "An empty dashboard",
  present: "Copy of {name}",
  design: "Design",
});
