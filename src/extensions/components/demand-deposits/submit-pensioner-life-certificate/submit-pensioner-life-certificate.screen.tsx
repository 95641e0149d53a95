import { nls } from "@/extensions/resources/nls/pension-seva-portal";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.pensionerLifeHeading, { PEN_LIFECERT_URL: nls.pensionLifeCertificateApply }, nls);
