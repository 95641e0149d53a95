import { nls } from "../pension-seva-portal.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.pensionerLifeHeading, { PEN_LIFECERT_URL: nls.pensionLifeCertificateApply }, nls);
