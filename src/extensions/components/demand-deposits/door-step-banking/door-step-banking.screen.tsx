/*
 * Offers two door step banking links, one for each provider's URL key.
 */
import { nls } from "../door-step-banking.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(
  nls.directTaxcardHeading,
  { DOORSTEP_INTEGRA_URL: nls.clickToApply, DOORSTEP_ATYATI_URL: nls.clickToTrack },
  nls,
);
