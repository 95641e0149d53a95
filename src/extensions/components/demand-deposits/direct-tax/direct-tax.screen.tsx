import { nls } from "@/extensions/resources/nls/direct-tax";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.directTaxcardHeading, { ONLINE_TAX_URL: nls.clickToApply, DIRECT_TAX_URL: nls.clickToTrack }, nls);
