import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../door-step-banking.texts";

export default portalScreen(nls.atmLocatorHeading, { LOCATOR_URL: nls.applytoLocator }, nls);
