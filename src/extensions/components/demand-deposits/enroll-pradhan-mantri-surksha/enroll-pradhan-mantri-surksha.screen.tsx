import { nls } from "@/extensions/components/demand-deposits/door-step-banking.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.pradhanMantriSurksha, { PM_SURAKHA_URL: nls.applyPradhanMantriSurksha }, nls);
