import { bundle } from "@/resources/bundle";

/** What requests tell, by the names under which the bank keeps it. */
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
