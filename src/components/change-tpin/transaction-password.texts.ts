import { bundle } from "@/resources/bundle";

export const nls = bundle("transaction-password", {
  changeHeader: "Change Transaction Password",
  setHeader: "Generate New Transaction Password",
  setNote: "The bank sends a one-time password to your registered mobile number before the new transaction password holds.",
  current: "Current Transaction Password",
  next: "New Transaction Password",
  repeat: "Re-enter New Transaction Password",
  mismatch: "The transaction passwords don't match.",
  same: "Please choose another transaction password than the current one.",
  changed: "Your transaction password has been changed.",
});
