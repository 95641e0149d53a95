/*
 * Holds the default question before cancelling, and its two answers.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("confirm-dialog", {
  dialogHeader: "Warning",
  dialogMsg: "Are you sure you want to cancel the operation?",
  yes: "Yes",
  no: "No",
});
