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
    days: {
      monday: "Monday",
      tuesday: "Tuesday",
      wednesday: "Wednesday",
      thursday: "Thursday",
      friday: "Friday",
      saturday: "Saturday",
      sunday: "Sunday",
    },
    showAll: "Show All",
    noBranchFound: "No Branch Found",
  },
});
