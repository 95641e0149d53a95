/*
 * Texts for the search and its results. The keys of `types` are the location kinds the view model
 * works with, so they can't be renamed freely.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("branch-details", {
  locator: {
    title: "Locator",
    findBranch: "Find Branch",
    searchByLocation: "Search By Location",
    useCurrentLocation: "Use Current Location",
    currentLocation: "Current Location",
    searchFor: "Search For",
    types: { BRANCH: "Branch", ATM: "ATM" },
    hours: "Hours",
    closed: "Closed",
    showAll: "Show All",
    noBranchFound: "No Branch Found",
  },
});
