import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "./texts";

const { tolvanyCreditcardManagement: labels } = nls;

/** The cards of the merged bank are kept on its processor's pages, which take over: nobody stays signed in here. */
export default portalScreen(labels.heading, { TOLVANY_CREDITCARD_URL: labels.message1 }, { ...labels, signsOut: true });
