import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../pension-seva-portal.texts";

export default portalScreen(nls.donationsHeading, { DONATIONS_URL: nls.donationClickHeading }, nls);
