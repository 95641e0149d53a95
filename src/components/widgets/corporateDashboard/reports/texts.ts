/*
 * English texts for a list of generated reports: column labels, wording for an empty list and a
 * text for each status code. The descriptions of the reports come from the shared report records.
 */
import { reportNames } from "@/records/reports";
import { bundle } from "@/resources/bundle";

export const nls = bundle("reports", {
  reportsDetails: {
    labels: {
      title: "Reports",
      reportList: "Report Details",
      noData: "New Reports Not Available",
      subData: "Access your recently generated reports form here",
      id: "Report Id",
      name: "Report Name",
      date: "Date",
      state: "Status",
      download: "Download",
      viewAll: "View All",
      status: { PROCESSED: "Processed", PENDING: "Pending", ERROR: "Error" },
    },
    reportDescription: reportNames,
  },
});
