import { bundle } from "@/resources/bundle";

/** Texts for the search for rules and for a single rule. */
export const nls = bundle("rules-admin-approvals", {
  headers: {
    ruleMaintainance: "Rules Management",
    rulesAdmin: "Administrator Approval Rules",
    rulesDetails: "View Rule",
    rulesEdit: "Modify Rule",
    rulesCreate: "Create Rule",
    rulesDelete: "Delete Rule",
  },
  validationMsg: {
    validRuleCode: "Enter Valid Rule Code",
    validRuleDesc: "Enter Valid Rule Description",
    noAmount: "Both amount fields cannot be null. If amount constraint is not required then please put 0 in Amount From field.",
  },
  info: {
    noRecordFound: "No records found.",
    noDescription: "Please enter either Rule Code or Rule Description.",
    landingHelpTitle: "Rules Management",
    landinghelpDescription:
      "You can search for the existing rules by keying in rule code or rule description. The matching rules are displayed as search results. Click on the rule code from the search results to go to the screen that has the details of the rule.",
    viewHelpDescription:
      "Here you can view the details of an existing rule. Click on Edit button to update the existing rules. Please note that the Rule code is not editable. In case you want to delete the rule, click on Delete button.",
    createHelpDescription:
      "In Rules Management functionality you can assign approval rules for transactions initiated by a specific user or user groups. Once in the Create screen you can define the details of the rule like - rule description, user/user groups to whom the rules apply as initiators, transactions that need approval, whether approval is needed and if yes , the workflow that the approval has to go through.",
    reviewMessage: "You have initiated a request for Administrator Approval Rule. Please review details before you confirm!",
    reviewMessageCorporate: "You initiated a request for approval rules management. Please review details before you confirm!",
  },
  rules: {
    ruleCode: "Rule Code",
    ruleDescription: "Rule Description",
    results: "Results",
    selectInitiator: "Initiator Type",
    initiator: "Initiator",
    transactions: "Transactions",
    accounts: "Accounts",
    noAccounts: "No Supported Accounts for the selected transaction",
    all: "All",
    fromAmount: "From Amount",
    toAmount: "To Amount",
    workflowDetails: "Workflow Details",
    approvalsRequired: "Approval Required",
    ruleWorkflow: "Workflow",
    workflowmsg: "Workflow has been created successfully. Please select created workflow from the dropdown.",
    deleteRuleMsg: "Are you sure you want to delete this Approval Rule?",
    ruleSaved: "Approval Rule Maintenance saved successfully.",
    ruleDeleted: "Approval Rule Deleted successfully.",
    selectTransaction: "Rule Type",
    types: {
      FINANCIAL: "Financial",
      NONFINANCIAL: "Non Financial",
      AMOUNT_FINANCIAL: "Non Account Financial",
      ADMINISTRATION: "Administration",
      MAINTENANCE: "Maintenance",
    },
    delete: "Delete",
  },
});
