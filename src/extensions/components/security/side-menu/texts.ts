/*
 * Holds the texts of the preferences menu, with the labels keyed by item ID.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-side-menu", {
  header: "My Preferences",
  backToDashboard: "Back To Dashboard",
  menuItems: {
    MyProfile: "Profile",
    primaryAccount: "Primary Account Number",
    themes: "Themes",
    smsRegDereg: "SMS Alert Registration/De-Registration",
  },
});
