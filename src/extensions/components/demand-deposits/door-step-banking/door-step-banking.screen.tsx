import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../door-step-banking.texts";

export default portalScreen(
  nls.directTaxcardHeading,
  { DOORSTEP_INTEGRA_URL: nls.clickToApply, DOORSTEP_ATYATI_URL: nls.clickToTrack },
  nls,
);
