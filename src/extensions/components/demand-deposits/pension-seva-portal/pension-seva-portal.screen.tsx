import { nls } from "@/extensions/components/demand-deposits/pension-seva-portal.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.pensionHeading, { PENSION_SEVA_URL: nls.clickToApplyPension }, nls);
