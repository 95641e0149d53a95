/*
 * Leads to the portal for the status of a trade account. The message and its confirm button reuse
 * the texts of `trade-account-opening`, so rewording them there changes this screen too.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as opening } from "../trade-account-opening/texts";
import { nls } from "./texts";

export default portalScreen(
  nls.cardTradeHeading,
  { TRADE_STATUS_URL: nls.cardTradeHeading },
  {
    redirectionMsg: `${opening.note1}. ${opening.note2}.`,
    heading: opening.note,
    confirm: opening.continue,
    cancel: generic.common.cancel,
  },
);
