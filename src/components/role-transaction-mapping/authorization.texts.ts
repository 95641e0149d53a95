/*
 * Holds the English texts that the screens for application roles and their transactions share,
 * grouped by where they're used. Some are read while other modules load, such as the column names
 * in `actionNames` and the labels of the creation steps, others as a screen is drawn.
 */
import { bundle } from "@/resources/bundle";

/**
 * The messages in `approle` appear when an entry is missing or invalid, or when saving is refused.
 * `lastToApprove` spells out the label from `headings.approve`, so a new wording of that label has
 * to be repeated there, or the message names a column that the user can't find.
 */
export const nls = bundle("authorization", {
  headings: {
    perform: "Perform",
    approve: "Approve",
    view: "View",
    applicationRoleView: "Application Role View",
    transactions: "Transactions",
  },
  labels: { editTitle: "Click here to edit transaction mapping", editAlt: "Edit Transaction Mapping" },
  approle: {
    createSuccess: "Application Role created successfully.",
    updateSuccess: "Application Role updated successfully.",
    validName: "Enter Valid Application Role Name",
    validEnterpriseName: "Enter Valid Enterprise Role Name",
    validDesc: "Enter Valid Application Role Description",
    lastToApprove:
      'No other role can approve role changes, so nobody could restore this right. Please keep "Approve" for "Role Transaction Mapping" here, or give it to another role first.',
  },
  header: { retail: "Retail", corporate: "Corporate", admin: "Administrator" },
  common: {
    roleTransactionMapping: "Role Transaction Mapping",
    appRoleCreation: "Application Role Creation",
    mapTransaction: "Map Transaction",
    accessPoint: "Map Transactions to Touch Points",
    copyDataHeader: "Copy data from Touch Point",
    copyDataMessage: "Do you want to copy data from Touch Point?",
    addReviewHeaderMsg: "You Initiated a request for creating Role Transaction Mapping. Please review details before you confirm!",
    editReviewHeaderMsg: "You Initiated a request for editing Role Transaction Mapping. Please review details before you confirm!",
    appRoleDetails: "Application Role Details",
    appRoleName: "Application Role Name",
    desc: "Description",
    userType: "User Type",
    userSegment: "User Segment",
    accessType: "Touch Point Type",
    scopeName: "Scope Name",
    moduleName: "Module Name",
    menu: { internal: "Internal", external: "External" },
    next: "Next",
    noRecord: "No records found",
  },
});
