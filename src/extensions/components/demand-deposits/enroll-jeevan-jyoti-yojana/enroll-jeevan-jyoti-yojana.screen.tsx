import { nls } from "@/extensions/resources/nls/door-step-banking";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.jeevanJyotiYojana, { PM_JEEVAN_URL: nls.applyjeevanJyotiYojana }, nls);
