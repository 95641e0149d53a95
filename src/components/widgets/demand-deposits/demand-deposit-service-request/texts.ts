/*
 * Holds the texts of the service request widget. The screen replaces `{count}` through `format`,
 * so the placeholder has to keep its name in both titles.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demand-deposit-service-request", {
  serviceRequest: {
    title: "Service Request",
    openRequestsCount: "Open ({count})",
    closedRequestsCount: "Recently Closed ({count})",
    raiseNewRequest: "Raise New Request",
    trackRequest: "Track Request",
    raiseNewRequestTitle: "Click to Raise a Service Request",
    trackRequestTitle: "Click to track your Requests",
    referenceNo: "Reference Number",
    noData: "No Actions Pending",
  },
});
