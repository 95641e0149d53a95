/*
 * Supplies the texts for viewing and amending sweep orders; the sweep-out flow borrows its
 * transaction name from here.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `types` also act as values: `ALL` switches the list's filter off, and the other two
 * must equal an order's `type`. The keys of `view.details` must match it too, since they are
 * looked up by it for the dialog's title.
 */
export const nls = bundle("sweep-view-transaction", {
  view: {
    heading: "Sweeping Order View",
    details: { SWEEPIN: "Sweep In Order View", SWEEPOUT: "Sweep Out Order View" },
    note: "*Click on the desired row to view the details.",
  },
  amend: { heading: "Sweeping Order Amend", note: "*Click on the desired row to amend the details." },
  sweepingType: "Sweeping Type",
  types: { ALL: "All", SWEEPIN: "Sweep In", SWEEPOUT: "Sweep Out" },
  source: "Source Account Number",
  destination: "Destination Account Number",
  start: "Sweeping Start Date",
  end: "Sweeping End Date",
  order: {
    providerAccount: "Provider Account",
    providerCustomerName: "Provider Customer Name",
    providerProduct: "Provider Product",
    targetAccount: "Target Account Number",
    targetCustomerName: "Target Customer Name",
    targetProduct: "Target Product",
    frequency: "Sweep Out Frequency",
    maximum: "Sweep Out Maximum Amount",
    minimum: "Sweep Out Minimum Amount",
    threshold: "Sweep Out Threshold Amount",
    narrative: "Sweep Out Narrative",
    targetAccountType: "Target Account Type",
  },
});
