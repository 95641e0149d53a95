import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as opening } from "../trade-account-opening/texts";
import { nls } from "./texts";

/** Bids for new shares, with the money blocked in the customer's account until they are allotted. */
export default portalScreen(
  nls.heading,
  { ASBA_URL: nls.apply },
  { redirectionMsg: `${nls.question} ${opening.note2}.`, confirm: opening.continue, cancel: generic.common.cancel },
);
