import { bundle } from "@/resources/bundle";

export const nls = bundle("available-limits", {
  now: "What You Can Pay Now",
  minimum: "Min Amount",
  maximum: "Max Amount",
  count: "Payments left",
  approvalRequired: "This payment will go for approval.",
  amountSpent: "You have used up the amount that your limits allow.",
  countSpent: "You have made as many payments as your limits allow.",
  shared: "These figures count all your limits, also those that several kinds of payments share.",
  noLimits: "No Limits Found",
});
