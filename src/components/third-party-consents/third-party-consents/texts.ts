/*
 * Supplies the wording for the form in which users decide which third-party applications may see
 * their accounts. The screen takes its labels from here, and the view model its warning about
 * unsaved changes.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen finds the label for a group of accounts with labels[kind], so a kind needs a key of
 * exactly the same spelling. Names in braces are placeholders, such as {applications} for the
 * applications whose changes would be lost.
 */
export const nls = bundle("third-party-consents", {
  labels: {
    applicationAccess: "Application Access",
    revoked: "Revoked",
    granted: "Granted",
    mapAllTransactions: "Map All Transactions",
    createThirdPartyConsent: "Create Third Party Consent",
    updateThirdPartyConsent: "Update Third Party Consent",
    headerName: "Third Party Consents",
    currentAndSavings: "Current & Savings",
    termDeposits: "Term Deposits",
    loan: "Loans",
    confirmMessage: "You initiated a request for Third Party Consents. Please review details before you confirm!",
    statusLabel: "Status",
    message: "Message",
    noAccountsMessage: "No accounts available.",
    accessPointNotAvailable: "You don't have any active third party applications to manage.",
    mappedAccessPoints: "Touch Points mapped.",
    accountTypes: "Account types.",
    accountNumber: "{accountNumber} - {accountType}",
  },
  messages: {
    successMessage: "Third party consents initiated successfully.",
    othersLost: "Your changes to {applications} aren't included and will be lost. Do you want to continue?",
  },
});
