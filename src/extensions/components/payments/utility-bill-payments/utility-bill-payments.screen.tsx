import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

/** Links to an external page for paying utility bills. The customer is logged out here once that's open. */
export default portalScreen(
  nls.cardHeading,
  { UTILITY_BILLS_URL: nls.message1 },
  { heading: nls.cardHeading, redirectionMsg: nls.popup, confirm: nls.confirm, cancel: nls.cancel, signsOut: true },
);
