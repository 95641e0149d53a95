import { nls } from "@/extensions/resources/nls/open-instant-savings-account";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

const { details } = nls;

export default portalScreen(
  details.cardHeading,
  { INSTANT_SAVINGS_URL: details.message1 },
  { heading: details.cardHeading, redirectionMsg: details.popup, confirm: details.confirm, cancel: details.cancel },
);
