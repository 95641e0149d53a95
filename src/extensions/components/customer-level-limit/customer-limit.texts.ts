/*
 * Holds the wording of the limit form, its two reviews and the screen with the outcome. The
 * placeholder {onlineLimit} is for withLimits, which gets the highest limit available online, so
 * its name must stay as it is. The line breaks in footerMsgCustomer show because the screens
 * display it with pre-line.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("customer-limit", {
  common: { currentLimitHolder: "Select limit package" },
  customerLimitLocale: {
    message: "please update your phone number with the bank to change the limit.",
    cardHeading: "Change Customer Limit",
    deleteHeading: "CUSTOMER LEVEL LIMIT : CONFIRMATION PAGE",
    currentLimit: "Current Limit",
    changeAssignedLimit: "Change Assigned Limit",
    currentLimitDelete: "Modified Limit",
    changeLimitBtn: "Change Limit",
    deleteBtn: "Delete Limit",
    done: "Done",
    atBranch: "Please contact your branch to update the limit more than {onlineLimit}",
    footerMsgCustomer:
      "Note:\n Change in Limit Will be applicable after 24 hours. \n Please contact your branch to update the limit more than {onlineLimit}",
    confirm: "Confirm",
    deleteSuccessMessage: "Limit has been deleted.",
    createSuccessMessage: "Limit has been submitted",
    backToDashboard: "Back to Dashboard",
    from: "Applicable from",
  },
  headers: {
    change: "Customer Level Limit -Verification Page",
    deletion: "Delete Customer Limit -Verification Page",
  },
});
