/*
 * Holds the wording shared by the list of sessions and the details of a session. The keys of
 * `channelType` are also the type of a session's channel, so renaming one changes which values the
 * list accepts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("session-summary", {
  header: { sessionSummary: "Session Summary" },
  labels: {
    startDate: "Start Date & Time",
    endDate: "End Date & Time",
    channel: "Channel",
    ipAddress: "IP Address",
    transactionDate: "Transaction Date & Time",
    transactionName: "Transaction Name",
    status: "Status",
    viewMore: "View More",
    viewLess: "View Less",
    noActions: "Nothing was changed in this session.",
  },
  channelType: {
    MOBILEAPP: "Mobile Application",
    MOBILEBROW: "Mobile Web Browser",
    WEBBROW: "Desktop Web Browser",
    UNKNOWN: "Unknown",
    SOFTTOKENAPP: "Soft Token Application",
  },
});
