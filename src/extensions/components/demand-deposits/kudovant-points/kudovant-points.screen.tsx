import { nls } from "@/extensions/resources/nls/door-step-banking";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.rewardHeading, { KUDOVANT_POINTS_URL: nls.clickRewardsApply }, nls);
