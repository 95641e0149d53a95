/*
 * Offers two tax links, pairing each URL's key with its label.
 */
import { nls } from "../direct-tax.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.directTaxcardHeading, { ONLINE_TAX_URL: nls.clickToApply, DIRECT_TAX_URL: nls.clickToTrack }, nls);
