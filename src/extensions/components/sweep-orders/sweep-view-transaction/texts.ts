import { bundle } from "@/resources/bundle";

export const nls = bundle("sweep-view-transaction", {
  view: { heading: "Sweeping Order View", details: "Sweeping Order Details", note: "*Click on the desired row to view the details." },
  amend: { heading: "Sweeping Order Amend", note: "*Click on the desired row to amend the details." },
  sweepingType: "Sweeping Type",
  types: { ALL: "All", SWEEPIN: "Sweep In", SWEEPOUT: "Sweep Out" },
  source: "Source Account Number",
  destination: "Destination Account Number",
  start: "Sweeping Start Date",
  end: "Sweeping End Date",
});
