/*
 * Holds the texts of the user settings menu. The labels are keyed by the IDs of the menu's items,
 * so a new item also needs a label here.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("settings-menu", {
  header: "User Settings",
  backToDashboard: "Back To Dashboard",
  menuItems: {
    SMSBanking: "Set Primary A/C Number",
    FINtransactions: "Enable / Disable Financial Transaction",
    MyLimits: "Set Transaction Limits",
    LockTrasactions: "Lock/Unlock Transaction Password",
    SetPin: "Generate New Transaction Password",
    ChangePass: "Change Login Password",
    ChangeTpin: "Change Transaction Password",
  },
});
