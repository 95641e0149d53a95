/*
 * Holds the English wording of the ATM and branch locator and passes it to `bundle` under the key
 * "locator". Names in braces, such as {opening} and {closing}, mark the places of values, so a
 * changed text must keep their exact spelling.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("locator", {
  locator: "ATM / Branch Locator",
  branch: "Branch",
  atm: "ATM",
  several: { branch: "Branches", atm: "ATMs" },
  findATMBranch: "Find an ATM / Branch",
  viewDetails: "View Details",
  count: "{nearbycount} {filter} in this area",
  hideDetails: "Hide Details",
  getDirection: "Get Direction",
  nearestLocation: "Show nearest ATM / Branches",
  searchPlaceholder: "Search ATM / Branch Locator",
  services: "Services",
  phoneno: "Phone Number",
  workDays: "Working Days",
  workTimings: "Work Timings",
  timing: "{opening} - {closing}",
  more: "Good to Know",
  noRecord: "No {selectedCritera} found.",
  refineSearch: "Refine Services",
  locationNotFound: "Unable to fetch the current location, only secure origins are allowed.",
});
