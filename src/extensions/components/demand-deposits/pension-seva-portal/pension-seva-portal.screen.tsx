import { nls } from "@/extensions/resources/nls/pension-seva-portal";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.pensionHeading, { PENSION_SEVA_URL: nls.clickToApplyPension }, nls);
