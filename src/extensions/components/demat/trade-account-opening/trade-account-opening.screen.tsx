/*
 * Leads to the portal for opening a trade account, after a message made of both notes that the
 * user can confirm or cancel.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./texts";

export default portalScreen(
  nls.cardTradeOpenHeading,
  { TRADE_OPEN_URL: nls.cardTradeOpenHeading },
  { redirectionMsg: `${nls.note1}. ${nls.note2}.`, heading: nls.note, confirm: nls.continue, cancel: generic.common.cancel },
);
