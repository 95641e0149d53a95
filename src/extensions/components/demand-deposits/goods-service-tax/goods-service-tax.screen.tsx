import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../direct-tax.texts";

export default portalScreen(
  nls.goodsServiceHeading,
  { PAY_GST_URL: nls.clickPayGstToApply, CHK_GST_STATUS_URL: nls.clickStatusToTrack, GST_RECEIPT_URL: nls.clickReceiptToTrack },
  nls,
);
