/*
 * Offers one link, for enrolling in the Suraksha scheme.
 */
import { nls } from "../door-step-banking.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.pradhanMantriSurksha, { PM_SURAKHA_URL: nls.applyPradhanMantriSurksha }, nls);
