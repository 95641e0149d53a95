/*
 * Texts for the offer of the snapshot. The three `quickSnapshot` texts are consecutive paragraphs,
 * and `pleaseAllow` takes in the bank's name once, when the module is loaded.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-snapshot-registration", {
  quickSnapshot: "Quick Snapshot lets you view your important account information in a single click.",
  quickSnapshot2:
    "Once you enable this,you can view your account balance and recent transactions by clicking on Quick Snapshot on login page.",
  quickSnapshot3: "By enabling Snapshot you are authorizing the bank to store your device ID.",
  enableQuickSnapshot: "Enable Quick Snapshot",
  pleaseAllow: `Allow ${bank.name} to enable Snapshot on watch?`,
  header: "Quick Snapshot",
  information: "Information",
});
