import { nls } from "@/extensions/components/demand-deposits/door-step-banking.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(
  nls.directTaxcardHeading,
  { DOORSTEP_INTEGRA_URL: nls.clickToApply, DOORSTEP_ATYATI_URL: nls.clickToTrack },
  nls,
);
