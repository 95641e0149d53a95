/*
 * Holds texts shared by the approval screens, such as the customer ID label and the captions for
 * choosing a type.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("approvals", {
  partyid: "Customer ID",
  missingSearchCriteria: "Please specify Customer ID.",
  navLabels: {
    userSelection: "User Type Selection",
    chooseUserType: "Select User Type on which you want to operate",
    adminUser: "Administrative User",
    corporateUser: "Corporate User",
    workflowType: "Workflow Type",
    ruleType: "Rule Type",
    userGroup: "User Group",
  },
});
