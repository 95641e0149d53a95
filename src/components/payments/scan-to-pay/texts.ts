/*
 * Holds the texts for paying by a scanned QR code, from the question after an invalid code to the
 * banner of the review.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("scan-to-pay", {
  header: "Scan To Pay",
  scanQRCodeToPay: "Scan QR code To Pay",
  invalidQRCode: "Invalid QR Code",
  transferTo: "Transfer To",
  transferFrom: "Transfer From",
  amount: "Amount",
  notes: "Notes (Optional)",
  invalidQRCodePopupMessage: "QR code scanned is not valid, do you wish to scan another code?",
  reviewMessage: "You initiated a request for Transfer. Please review details before you confirm!",
});
