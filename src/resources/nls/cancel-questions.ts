import { bundle } from "@/resources/bundle";

/** The questions of "Cancel" and Back in forms that name what would be discarded. */
export const nls = bundle("cancel-questions", {
  back: "If you go back all changes made will be lost. Are you sure you want to go back?",
  transaction: "Are you sure you want to cancel this transaction ?",
  payment: "Are you sure you want to cancel the transaction?",
  maintenance: "Are you sure you want to cancel the maintenance?",
  ruleOrGroup: "Are you sure you want to cancel this maintenance",
  operation: { heading: "Warning!", text: "Are you sure do you want to cancel the operation ?" },
  limitPackage: { heading: "Cancel Warning", text: "Are you sure you want to cancel this operation?" },
});
