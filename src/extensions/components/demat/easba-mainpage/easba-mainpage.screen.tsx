import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls as opening } from "../trade-account-opening/texts";
import { nls } from "./texts";

/** Leads to the page where customers bid for new shares. The money is blocked in their account until the shares are allotted. */
export default portalScreen(
  nls.heading,
  { ASBA_URL: nls.apply },
  { redirectionMsg: `${nls.question} ${opening.note2}.`, confirm: opening.continue, cancel: generic.common.cancel },
);
