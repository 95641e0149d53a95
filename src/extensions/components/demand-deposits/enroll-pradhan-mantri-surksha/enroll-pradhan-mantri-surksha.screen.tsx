import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../door-step-banking.texts";

export default portalScreen(nls.pradhanMantriSurksha, { PM_SURAKHA_URL: nls.applyPradhanMantriSurksha }, nls);
