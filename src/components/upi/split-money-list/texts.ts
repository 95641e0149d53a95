/*
 * Holds the wording for the choice of contributors, including the two messages for too few and too
 * many of them, which the screen shows itself.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("split-money-list", {
  componentHeader: "Select Contributors",
  search: "Name/VPA",
  SelectContributors: {
    ContributorName: "Contributor Name",
    VPAId: "VPA Id",
    AddAdhocContributor: "Add Adhoc Contributor",
    Proceed: "Proceed",
    none: "You have no beneficiaries with a VPA yet.",
  },
  least: "Please add at least one contributor in order to proceed with Split Bill.",
  most: "You have reached the maximum count of contributors allowed per Split Bill transaction.",
});
