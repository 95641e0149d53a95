import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../door-step-banking.texts";

export default portalScreen(nls.jeevanJyotiYojana, { PM_JEEVAN_URL: nls.applyjeevanJyotiYojana }, nls);
