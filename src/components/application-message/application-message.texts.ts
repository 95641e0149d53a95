import { bundle } from "@/resources/bundle";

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
  reviewHeader: "You initiated a request for Message Maintenance. Please review details before you confirm!",
  helpDescription:
    "This function enables you to inquire the existing Error Messages defined in the system. You can also modify the text defined for a message code for a particular Language.",
});
