/*
 * Holds the texts for the list of other banks. The screen that shows a bank's accounts also takes
 * its link and delink labels, the confirmation and the empty message from here, so changing one of
 * those affects both screens.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("aggregate-accounts-list", {
  heading: { sites: "Most Popular Sites" },
  labels: {
    bankName: "Bank Name",
    oauth_enabled: "Authorization Enabled",
    noData: "No Data:",
    registeraccount: "Register Account",
    unregisteraccount: "Unregister Account",
    deleteSuccessMessage: "Bank has been Unregistered",
    linkAccount: "Link Account",
    linkButton: "Link",
    deLinkButton: "Delink",
    delinkAccount: "Delink Account",
    confirmMessage: "Do you want to delink the account?",
    confirmButton: "Confirm",
    cancelButton: "Cancel",
    status: "Status",
    registered: "Registered",
    notRegistered: "Not registered",
    unregisterMessage: "Do you want to unregister the bank? Its accounts will no longer be shown.",
  },
});
