import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../pension-seva-portal.texts";

export default portalScreen(nls.pensionHeading, { PENSION_SEVA_URL: nls.clickToApplyPension }, nls);
