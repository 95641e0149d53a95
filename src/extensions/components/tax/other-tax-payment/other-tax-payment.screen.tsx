/*
 * Hands a heading, one URL key with its label and the texts to portalScreen, which supplies all
 * the behaviour.
 */
import { nls } from "@/extensions/components/demand-deposits/door-step-banking.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.otherTaxHeading, { OTHER_TAX_PAYMENT_URL: nls.otherTaxPayment }, nls);
