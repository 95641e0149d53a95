import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../bbps-mainpage.texts";

/** Leads to the biller service of an outside firm. */
export default portalScreen(
  nls.bbpsHeader,
  { REDIRECTION_BILLDESK: nls.clickHereBillDesk },
  { heading: nls.bbpsHeader, redirectionMsg: nls.popupMessageBillDesk, confirm: nls.ok, cancel: nls.cancel },
);
