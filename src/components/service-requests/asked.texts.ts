import { bundle } from "@/resources/bundle";

/** Labels for the details of service requests, by the bank's names for these details. */
export const nls = bundle("service-request-data", {
  service: "Service",
  accountId: "Account Number",
  cardNo: "Card Number",
  creditCardId: "Card Number",
  cardType: "Card Type",
  usageType: "Card Usage Type",
  nameOnCard: "Name on Card",
  relationship: "Relationship",
  CR: "New Credit Limit",
  CA: "New Cash Limit",
  limits: "New Limits",
  billingCycleDay: "Billing Cycle Day",
  order: "Auto Pay",
  reason: "Reason",
  activateReason: "Reason",
  hotlistReason: "Reason",
  cancelReason: "Reason",
  reasonDesc: "Reason in the Customer's Words",
  comment: "Comment",
  remarks: "Remarks",
  address: "Delivery Location",
  deliveryLocation: "Delivery Location",
});
