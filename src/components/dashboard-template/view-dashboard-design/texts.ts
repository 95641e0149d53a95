/*
 * Holds the texts for viewing a template or the user's own home page. The keys of `transactions`
 * are codes that other screens look up too: the list of templates takes the name for applying one
 * from here, so a key can't be renamed in isolation.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-dashboard-design", {
  myDashboard: "My Dashboard",
  review: "Review dashboard before you confirm!",
  previous: "Previous",
  personalized: "Dashboard has been personalized successfully!",
  editMine: "Edit my dashboard",
  switchToDefault: "Switch to default dashboard",
  restore: "Dashboard Restore",
  confirmRestore: "Are you sure you want to switch to default dashboard ?",
  restored: "You have successfully switched to your default dashboard",
  template: "Dashboard Template",
  deleteTemplate: "Delete Template",
  confirmDelete: "Are you sure you want to delete this template? Its users will return to their previous dashboard.",
  transactions: {
    DB_M_CDB: "Create Dashboard Template",
    DB_M_UDB: "Update Dashboard Template",
    DB_M_DDB: "Delete Dashboard Template",
    DB_M_ADB: "Apply Dashboard Template",
  },
});
