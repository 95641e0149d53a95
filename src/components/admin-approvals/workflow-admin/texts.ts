import { bundle } from "@/resources/bundle";

/** Texts for the search for workflows and for a single workflow. */
export const nls = bundle("workflow-admin-approvals", {
  workflow: {
    workflowDetails: "Workflow Management",
    adminWorkflowDetails: "Administrator Workflow Management",
    workflowCode: "Workflow Code",
    workflowDescription: "Workflow Description",
    workflowTable: "Workflow Table",
    approvalLevels: "Approval Levels",
    level: "Level {level}",
    selectApprover: "Select Approver {level}",
    addWorkflow: "Add Workflow Level",
    deleteLevel: "Delete Level {level}",
    details: "Workflow Details",
    successful: "Workflow Created successfully.",
    modified: "Workflow Modified successfully.",
    createHeader: "Create",
    editHeader: "Edit",
    viewHeader: "View",
    createWorkflow: "Create Workflow",
    modifyWorkflow: "Modify Workflow",
  },
  info: {
    empty: "This field cannot be empty",
    noApprover: "Please add an approver to this level to save the workflow.",
    landingHelpTitle: "Workflow Management",
    noDescription: "Please enter either Workflow Code or Workflow Description.",
    noRecordFound: "No records found.",
    createHelpDescription1:
      "You can now create workflows with multiple levels of approvals. Each workflow can be configured to have up to five levels of approval with a specific user or a user group configured at each level.",
    createHelpDescription2:
      "Workflows can be created independently and can be attached to a specific transaction/maintenance as part of the approval rule configuration. Ensure to maintain necessary users groups before you proceed.",
    reviewMessage: "You have initiated a request for workflow. Please review details before you confirm!",
  },
});
