import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../direct-tax.texts";

export default portalScreen(nls.directTaxcardHeading, { ONLINE_TAX_URL: nls.clickToApply, DIRECT_TAX_URL: nls.clickToTrack }, nls);
