import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../door-step-banking.texts";

export default portalScreen(nls.rewardHeading, { KUDOVANT_POINTS_URL: nls.clickRewardsApply }, nls);
