/*
 * Configures the outcome page for facility applications, with their names, the number's label and
 * a way to start another one.
 */
import type { FacilityApplication } from "@/records/credit-applications";
import { applyingAnew } from "../apply";
import { nls as application } from "../facility-application.texts";
import { originationConfirm } from "../origination-confirm";
import { nls } from "./texts";

const texts = nls.loanConfirmation;

/** Shows the outcome of an application for a facility. */
export default originationConfirm({
  name: texts.facilityApplication,
  number: texts.facilityApplicationNo,
  tracker: texts.goToAppTracker,
  // Only an amendment refers to an existing facility. A new application has none, so no facility
  // is shown.
  about({ productData }) {
    const { amendment } = (productData.payload as FacilityApplication).facilityDetailsModel ?? {};
    return amendment && { label: application.facilityId, value: amendment.facilityId };
  },
  again: texts.applyforNewFacility,
  // Starts from an empty application, not from the one just sent.
  onAgain: (dashboard) => dashboard.loadComponent("segment-container", applyingAnew()),
});
