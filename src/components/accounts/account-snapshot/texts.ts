import { bundle } from "@/resources/bundle";

export const nls = bundle("account-snapshot", {
  goToDashoard: "Go To Dashboard",
  disableQuickSnapShot: "Disable Quick Snapshot",
  successfullyDisabled: "Do you want to disable Snapshot?",
  snapshotDisabled: "Warning",
  yes: "Yes",
  no: "No",
  CasaAccounts: "Current and Savings Account",
  MyAccount: "My Account",
  ddSubText: "{product} | {accountType}",
  accountType: { CON: "Conventional", ISL: "Islamic" },
  savingsOrCurrent: { SAVIN: "Savings A/C", CACCR: "Current A/C" },
  disableQuickSnapshot: "Disable Account Snapshot",
});
