import { nls } from "@/extensions/components/demand-deposits/door-step-banking.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.jeevanJyotiYojana, { PM_JEEVAN_URL: nls.applyjeevanJyotiYojana }, nls);
