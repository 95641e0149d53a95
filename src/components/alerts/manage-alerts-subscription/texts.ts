/*
 * Supplies the texts of the alert maintenance screen. The screen reads them through
 * `nls.subscription`, so a key renamed here has to be renamed there, too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-alerts-subscription", {
  subscription: {
    heading: "Alert Maintenance",
    mobileNumber: "Mobile Number",
    emailAddress: "Email",
    userName: "User Name",
    userType: "User Type",
    successMessage: "Alert Subscription saved successfully.",
    noSelectionMade: "Please select at least one alert for subscription.",
    reviewAlerts: "You initiated a request for updating Alerts Subscription. Please review details before you confirm.",
  },
});
