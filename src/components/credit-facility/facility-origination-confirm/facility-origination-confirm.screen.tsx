import { applyingAnew } from "../apply";
import { originationConfirm } from "../origination-confirm";
import { nls } from "./texts";

const texts = nls.loanConfirmation;

/** What became of an application for a facility. */
export default originationConfirm({
  name: texts.facilityApplication,
  number: texts.facilityApplicationNo,
  tracker: texts.goToAppTracker,
  again: texts.applyforNewFacility,
  onAgain: (dashboard) => dashboard.loadComponent("segment-container", applyingAnew()),
});
