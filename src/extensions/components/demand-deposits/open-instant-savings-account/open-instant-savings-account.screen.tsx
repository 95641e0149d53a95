import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { details } = nls;

export default portalScreen(
  details.cardHeading,
  { INSTANT_SAVINGS_URL: details.message1 },
  { heading: details.cardHeading, redirectionMsg: details.popup, confirm: details.confirm, cancel: details.cancel },
);
