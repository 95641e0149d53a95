import { nls } from "@/extensions/components/demand-deposits/direct-tax.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.directTaxcardHeading, { ONLINE_TAX_URL: nls.clickToApply, DIRECT_TAX_URL: nls.clickToTrack }, nls);
