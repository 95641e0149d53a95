/*
 * Holds the headings of the two choices in the options menu and the names of its items. The menu
 * looks up an item's name by its `Option`, so each key in `options.ts` needs a text here; `about`
 * is the one extra.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("entity-switch", {
  entity: {
    currentView: "Current Entity",
    userDashboards: "My Dashboards",
  },
});

/** The texts of the options menu. */
export const options = bundle("options-menu", {
  profile: "Profile",
  feedback: "Leave Feedback",
  about: "About",
  setAccount: "Set Primary A/C Number",
  enableFinancialTx: "Enable / Disable Financial Transaction",
  setTxLimits: "Set Transaction Limits",
  lockTxPwd: "Lock / Unlock Transaction Password",
  generateNewTxPwd: "Generate New Transaction Password",
  changeLoginPwd: "Change Login Password",
  changeTxPwd: "Change Transaction Password",
});
