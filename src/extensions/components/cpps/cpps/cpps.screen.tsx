/*
 * Builds a screen that links to a portal and words the question asked before the redirection.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { cpps } = nls;

export default portalScreen(
  cpps.cardHeading,
  { CPPS_URL: cpps.message1 },
  { redirectionMsg: cpps.popup, heading: cpps.cardHeading, confirm: cpps.okay, cancel: cpps.cancel },
);
