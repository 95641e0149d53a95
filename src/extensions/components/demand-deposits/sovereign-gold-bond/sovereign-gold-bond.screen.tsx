import { nls } from "@/extensions/resources/nls/pension-seva-portal";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.sovereinHeading, { GOLD_BOND_URL: nls.sovereinHeadingApply }, nls);
