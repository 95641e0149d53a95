import { bundle } from "@/resources/bundle";

export const nls = bundle("account-snapshot", {
  goToDashoard: "Go To Dashboard",
  disableQuickSnapShot: "Disable Quick Snapshot",
  successfullyDisabled: "Do you want to disable Snapshot?",
  CasaAccounts: "Current and Savings Account",
});
