/*
 * Holds the wording for the outcome of a batch of orders. General labels stand at the top level,
 * while the messages that depend on the kind of order are grouped under that kind.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys `purchase`, `redeem` and `switch` are looked up by the kind of order, so they must keep
 * these names, and each group needs the same members. The keys within `links` are kinds too. A
 * link's text also fills `{action}` in `linkTitle`: "Switch Fund" gives "Click Here to Switch
 * Fund".
 */
export const nls = bundle("multiple-orders-placed", {
  schemeName: "Scheme Name",
  switchOut: "Switch Out Scheme",
  switchIn: "Switch In Scheme",
  amount: "Amount",
  referenceNumber: "Reference Number",
  status: "Status",
  statuses: { success: "Success", failed: "Failed" },
  failureReason: "Failure Reason",
  further: "Click The Below Link For Further Details",
  resubmit: "Check Failed Orders",
  linkTitle: "Click Here to {action}",
  overviewTitle: "Click Here for Wealth Dashboard",
  backToOverview: "Back to Wealth Overview",
  purchase: {
    header: "Purchase Order Details",
    done: "Your purchase order(s) have been successfully initiated. You will get further updates when orders are processed",
    failed: "One or more of the purchase order(s) you initiated has not been successful. Please check the details & resubmit the orders",
    links: { purchase: "Purchase Another Fund", switch: "Switch Fund", redeem: "Redeem Fund" },
  },
  redeem: {
    header: "Redeem Order Details",
    done: "Your redeem order(s) have been successfully initiated. You will get further updates when orders are processed",
    failed: "One or more of the redeem order(s) you initiated has not been successful. Please check the details & resubmit the orders",
    links: { purchase: "Purchase Fund", switch: "Switch Fund", redeem: "Redeem Another Fund" },
  },
  switch: {
    header: "Switch Order Details",
    done: "Your switch order(s) have been successfully initiated. You will get further updates when orders are processed",
    failed: "One or more of the switch order(s) you initiated has not been successful. Please check the details & resubmit the orders",
    links: { purchase: "Purchase Fund", switch: "Switch Another Fund", redeem: "Redeem Fund" },
  },
});
