import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { tolvanyCreditcardPayment: labels } = nls;

/** The merged bank's credit cards are managed on its card processor's pages. The customer is logged out here once those are open. */
export default portalScreen(labels.heading, { TOLVANY_CREDITCARD_URL: labels.message1 }, { ...labels, signsOut: true });
