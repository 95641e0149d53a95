import { nls } from "@/extensions/components/demand-deposits/pension-seva-portal.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.pensionerLifeHeading, { PEN_LIFECERT_URL: nls.pensionLifeCertificateApply }, nls);
