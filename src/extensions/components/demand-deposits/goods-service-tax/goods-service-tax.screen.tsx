import { nls } from "@/extensions/components/demand-deposits/direct-tax.texts";
import { portalScreen } from "@/framework/elements/api/links/portal-screen";

export default portalScreen(
  nls.goodsServiceHeading,
  { PAY_GST_URL: nls.clickPayGstToApply, CHK_GST_STATUS_URL: nls.clickStatusToTrack, GST_RECEIPT_URL: nls.clickReceiptToTrack },
  nls,
);
