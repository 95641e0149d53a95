/*
 * Offers one donations link, with texts from the pension portal bundle.
 */
import { nls } from "../pension-seva-portal.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.donationsHeading, { DONATIONS_URL: nls.donationClickHeading }, nls);
