import { nls } from "../pension-seva-portal.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.sovereinHeading, { GOLD_BOND_URL: nls.sovereinHeadingApply }, nls);
