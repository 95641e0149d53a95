import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

/** Leads to an outside page for good: the session here ends. */
export default portalScreen(
  nls.cardHeading,
  { UTILITY_BILLS_URL: nls.message1 },
  { heading: nls.cardHeading, redirectionMsg: nls.popup, confirm: nls.confirm, cancel: nls.cancel, signsOut: true },
);
