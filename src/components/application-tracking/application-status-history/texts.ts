/*
 * Holds the texts of the status history, including the fallback for states without a known name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-status-history", {
  statusHistory: "Status History",
  state: "State",
  remarks: "Remarks",
  action: "Action",
  actedBy: "Acted By",
  updatedOn: "Updated On",
  processing: "Processing",
  statusUpdatedOn: "{date}, {hrs} : {min} hrs",
});
