import { nls } from "@/extensions/resources/nls/cpps";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

const { cpps } = nls;

export default portalScreen(
  cpps.cardHeading,
  { CPPS_URL: cpps.message1 },
  { redirectionMsg: cpps.popup, heading: cpps.cardHeading, confirm: cpps.okay, cancel: cpps.cancel },
);
