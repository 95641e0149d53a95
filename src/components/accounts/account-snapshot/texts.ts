/*
 * Texts of the snapshot screen. `ddSubText` is a pattern for the caption of an account, and the
 * keys of `accountType` must match the results of `bankingOf`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-snapshot", {
  goToDashoard: "Go To Dashboard",
  disableQuickSnapShot: "Disable Quick Snapshot",
  successfullyDisabled: "Do you want to disable Snapshot?",
  snapshotDisabled: "Warning",
  CasaAccounts: "Current and Savings Account",
  ddSubText: "{product} | {accountType}",
  accountType: { CON: "Conventional", ISL: "Islamic" },
});
