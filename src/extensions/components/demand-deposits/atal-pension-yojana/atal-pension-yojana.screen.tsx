import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../pension-seva-portal.texts";

export default portalScreen(nls.atalpensionHeading, { ATAL_PENSION_URL: nls.atalpensionHeading }, nls);
