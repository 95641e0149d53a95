/*
 * Offers one link, for enrolling in the Jeevan Jyoti scheme.
 */
import { nls } from "../door-step-banking.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.jeevanJyotiYojana, { PM_JEEVAN_URL: nls.applyjeevanJyotiYojana }, nls);
