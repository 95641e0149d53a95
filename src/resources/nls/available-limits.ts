import { bundle } from "@/resources/bundle";

export const nls = bundle("available-limits", {
  now: "What You Can Pay Now",
  minimum: "Min Amount",
  maximum: "Max Amount",
  count: "Payments left",
  approvalRequired: "This payment will need approval.",
  amountSpent: "The amount that your limits allow has been used up for now.",
  countSpent: "The number of payments that your limits allow has been reached for now.",
  /** Shown if a beneficiary can't be paid. The bank doesn't tell which of the two is the reason. */
  spentOrNew:
    "You can't pay this beneficiary yet. Either a limit has been reached, or the beneficiary is new: new ones can be paid after a few hours.",
  shared: "These figures include limits shared by several types of payment.",
  noLimits: "No Limits Found",
});
