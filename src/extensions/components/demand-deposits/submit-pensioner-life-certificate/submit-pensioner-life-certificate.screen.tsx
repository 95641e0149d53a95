import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../pension-seva-portal.texts";

export default portalScreen(nls.pensionerLifeHeading, { PEN_LIFECERT_URL: nls.pensionLifeCertificateApply }, nls);
