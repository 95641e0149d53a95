import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { applyForLoan: labels } = nls;

/** The loan site takes over: nobody stays signed in here. */
export default portalScreen(
  labels.cardHeading,
  { APPLY_LOAN_URL: labels.message1 },
  { redirectionMsg: labels.popup, heading: labels.cardHeading, confirm: labels.okay, cancel: labels.cancel, signsOut: true },
);
