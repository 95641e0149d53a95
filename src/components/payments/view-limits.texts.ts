/*
 * Wording of the dialog with the payment limits, including the approval notice.
 */
import { bundle } from "@/framework/nls";

export const nls = bundle("view-limits", {
  noviewlimits: "No Limits Found",
  minimum: "Min Amount",
  maximum: "Max Amount",
  count: "Payments left today",
  approvalRequired: "This payment will go for approval.",
});
