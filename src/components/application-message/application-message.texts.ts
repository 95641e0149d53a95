/*
 * Holds the texts for finding, creating and maintaining messages. The outer labels speak of errors
 * and serve the list and stored messages, whereas those under `new` are neutral.
 */
import { bundle } from "@/resources/bundle";

/**
 * The create form picks either `new` or the whole bundle and then reads `Code`, `Message` or
 * `Locale` from it, so these names must exist in both places. `SummaryText` has no counterpart and
 * serves both cases.
 */
export const nls = bundle("application-message", {
  componentHeader: "Message Maintenance",
  new: {
    header: "Application Message",
    review: "Application Message Create Review",
    Code: "Code",
    Message: "Message",
    Locale: "Locale",
  },
  Code: "Error Code",
  Message: "Error Message",
  SummaryText: "Summary Text",
  Locale: "Language",
  ApplicationMessageList: "Message Maintenance List",
  noRecordFound: "No such record found.",
  confirmationMsg: {
    FINAL_LEVEL_APPROVED: "You have successfully approved the request. Reference Number is {referenceNo}.",
    MID_LEVEL_APPROVED:
      "You have successfully approved the request. It is pending for further approval. Reference Number is {referenceNo}.",
    REJECT_BY_HOST: "Your request has been rejected.",
    REJECT: "You have rejected the request. Reference Number is {referenceNo}.",
    INITIATED: "Your request has been initiated successfully. Reference Number is {referenceNo}.",
    AUTO_AUTH: "Your request has been accepted. Reference Number is {referenceNo}.",
  },
  reviewHeader: "You initiated a request for Message Maintenance. Please review details before you confirm!",
  helpDescription:
    "This function enables you to inquire the existing Error Messages defined in the system. You can also modify the text defined for a message code for a particular Language.",
});
