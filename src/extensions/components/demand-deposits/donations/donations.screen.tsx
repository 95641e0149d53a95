import { nls } from "@/extensions/resources/nls/pension-seva-portal";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(nls.donationsHeading, { DONATIONS_URL: nls.donationClickHeading }, nls);
