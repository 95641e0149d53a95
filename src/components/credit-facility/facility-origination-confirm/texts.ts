import { bundle } from "@/resources/bundle";

export const nls = bundle("facility-origination-confirm", {
  loanConfirmation: {
    facilityApplication: "Credit Facility application",
    facilityApplicationNo: "Credit Facility Application Number",
    goToAppTracker: "Go to Application Tracker",
    applyforNewFacility: "New Facility Application",
  },
});
