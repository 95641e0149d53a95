/*
 * Holds the wording of the network preference and network rule screens, in one group for each,
 * with a review banner that both flows share.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of `propertyList` are the property IDs that the bank sends, and `nameOf` looks them up.
 * An ID without an entry here is shown as it is, so a new parameter still gets a label.
 */
export const nls = bundle("network-suggestion", {
  networkPreference: {
    errorMessage: "This maintenance is currently applicable only for India region.",
    samePriority: "Please correct priority allocation. Same priority cannot be assigned to multiple networks.",
    header: "Network Preference Maintenance",
    networkInfo: "Identify which network is to be suggested for each rule outcome.",
    networkPreferenceDefinition: "Network Preference Definition",
    resolvedNetwork: "Resolved Networks",
    priority: "Priority",
  },
  networkRule: {
    header: "Network Suggestion Configuration",
    networkRuleDefinition: "Rule Parameter Definition",
    actionDescription: "Select the parameters based on which the rule should be executed.",
    updateNetworkRule: "Maintenance completed successfully.",
    propertyList: {
      DAILY_MONTHLY_LIMIT: "Daily / Monthly Limits",
      PAYEE_BANK_NETWORK_SUPPORT: "Beneficiary Bank Network Support",
      NETWORK_SPECIFIC_LIMIT: "Network Specific Limits",
      WORKING_WINDOW: "Working Window",
    },
  },
  reviewHeader: "You initiated a request for Network Configuration Rule. Please review details before you confirm!",
});
