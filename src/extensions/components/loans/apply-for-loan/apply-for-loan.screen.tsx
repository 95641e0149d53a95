import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { applyForLoan: labels } = nls;

/** Leads to the bank's site for loans. The customer is logged out here once that's open. */
export default portalScreen(
  labels.cardHeading,
  { APPLY_LOAN_URL: labels.message1 },
  { redirectionMsg: labels.popup, heading: labels.cardHeading, confirm: labels.okay, cancel: labels.cancel, signsOut: true },
);
