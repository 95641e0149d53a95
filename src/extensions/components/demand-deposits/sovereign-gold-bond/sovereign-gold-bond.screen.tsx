import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../pension-seva-portal.texts";

export default portalScreen(nls.sovereinHeading, { GOLD_BOND_URL: nls.sovereinHeadingApply }, nls);
