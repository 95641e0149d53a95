import { bundle } from "@/resources/bundle";

export const nls = bundle("application-message", {
  componentHeader: "Message Maintenance",
  create: "Application Message Create",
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
