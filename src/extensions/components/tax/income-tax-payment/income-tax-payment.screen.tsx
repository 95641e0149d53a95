/*
 * Leads the customer to the portal for paying income tax.
 */
import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../tax-portals.texts";

export default portalScreen(nls.incomeTax, { INCOME_TAX_PAYMENT_URL: nls.openIncomeTax }, nls);
