import { bundle } from "@/framework/nls";

export const nls = bundle("confirm-pattern", {
  confirmPattern: "Confirm Pattern",
  patternDoesNotMatch: "Pattern does not match",
  pleaseEnterPattern: "Please draw pattern",
});
