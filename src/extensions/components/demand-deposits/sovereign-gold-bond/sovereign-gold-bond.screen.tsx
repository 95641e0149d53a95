import { nls } from "@/extensions/components/demand-deposits/pension-seva-portal.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.sovereinHeading, { GOLD_BOND_URL: nls.sovereinHeadingApply }, nls);
