/*
 * Holds the texts of the QR code screen; the merchant flow also takes its action's label from the
 * heading.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-qr-code", {
  heading: "QR Code",
  alt: "QR Code Image of the Merchant",
  title: "QR Code Image",
  download: "Download",
  clickDownload: "Click Here To Download",
  share: "Share",
  clickShare: "Click Here To Share",
  unableToLoad: "Unable To Load Image",
  unableToDownload: "Unable To Download Image",
});
