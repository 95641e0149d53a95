import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../bbps-mainpage.texts";

/** Links to another company's service for paying bills. */
export default portalScreen(
  nls.bbpsHeader,
  { REDIRECTION_BILLDESK: nls.clickHereBillDesk },
  { heading: nls.bbpsHeader, redirectionMsg: nls.popupMessageBillDesk, confirm: nls.ok, cancel: nls.cancel },
);
