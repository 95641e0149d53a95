import { nls } from "../pension-seva-portal.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.pensionHeading, { PENSION_SEVA_URL: nls.clickToApplyPension }, nls);
