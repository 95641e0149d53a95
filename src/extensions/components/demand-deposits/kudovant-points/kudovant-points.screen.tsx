import { nls } from "../door-step-banking.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.rewardHeading, { KUDOVANT_POINTS_URL: nls.clickRewardsApply }, nls);
