/*
 * Holds the texts shared by the screens that change or replace a transaction password. The tests
 * find the fields by these labels, so rewording one affects them too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("transaction-password", {
  changeHeader: "Change Transaction Password",
  setHeader: "Generate New Transaction Password",
  setNote: "We'll send an OTP to your registered mobile number before the new transaction password takes effect.",
  current: "Current Transaction Password",
  next: "New Transaction Password",
  repeat: "Re-enter New Transaction Password",
  mismatch: "The transaction passwords don't match.",
  same: "New transaction password must differ from the current one.",
  changed: "Your transaction password has been changed.",
});
