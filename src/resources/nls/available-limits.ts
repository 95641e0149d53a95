import { bundle } from "@/resources/bundle";

export const nls = bundle("available-limits", {
  now: "What You Can Pay Now",
  minimum: "Min Amount",
  maximum: "Max Amount",
  count: "Payments left",
  approvalRequired: "This payment will need approval.",
  amountSpent: "You've reached the maximum amount you can pay.",
  countSpent: "You've reached the maximum number of payments.",
  shared: "These figures include limits shared by several types of payment.",
  noLimits: "No Limits Found",
});
