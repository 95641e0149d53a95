import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../tax-portals.texts";

export default portalScreen(nls.otherTax, { OTHER_TAX_PAYMENT_URL: nls.openOtherTax }, nls);
