/*
 * Texts for the page after an application for a facility was sent or saved as a draft.
 */
import { bundle } from "@/resources/bundle";

/**
 * The braces in forthLine mark where a number is inserted, so a changed wording must keep
 * {number}.
 */
export const nls = bundle("facility-origination-confirm", {
  loanConfirmation: {
    facilityApplication: "Credit Facility application",
    facilityApplicationNo: "Credit Facility Application Number",
    goToAppTracker: "Go to Application Tracker",
    applyforNewFacility: "New Facility Application",
    thankYou: "Thank you!",
    firstLine: "Your Credit Facility application has been saved successfully!",
    secondLine: "You can resume the application via Application Tracker",
    forthLine: "Call us on {number}",
    draftRefNumber: "Draft Reference Number",
    goToDashboard: "Go To Dashboard",
  },
});
