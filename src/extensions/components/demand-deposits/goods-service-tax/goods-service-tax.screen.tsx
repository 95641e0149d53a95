/*
 * Offers three GST links, whose texts reach the direct-tax bundle from portals.
 */
import { nls } from "../direct-tax.texts";
import { servicePortal } from "../service-portal";

export default servicePortal(
  nls.goodsServiceHeading,
  { PAY_GST_URL: nls.clickPayGstToApply, CHK_GST_STATUS_URL: nls.clickStatusToTrack, GST_RECEIPT_URL: nls.clickReceiptToTrack },
  nls,
);
