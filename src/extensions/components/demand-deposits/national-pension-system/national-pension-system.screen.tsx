import { links } from "@/base-models/constants/links";
import { OutsideLink } from "@/framework/elements/api/links/link-screen";
import { nls } from "../pension-seva-portal.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(nls.npsHeading, { NPS_OPEN_URL: nls.clickToOpenNSPApply, NPS_DEP_URL: nls.depositNPS }, nls, [
  { about: nls.aboutSIP, link: links.pensionInvestment && <OutsideLink label={nls.depositSIP} address={links.pensionInvestment} /> },
]);
