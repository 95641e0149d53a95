/*
 * Texts for the pending actions. `noAction` takes in the bank's name as soon as this module is
 * loaded.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-dashboard-actions", {
  pending: "Action Required",
  additionalPreferences: "Additional Preferences",
  accountConfigurationPendingActions: "Account Configuration",
  noAction: `Please contact any ${bank.name} center regarding the processing of your application.`,
});
