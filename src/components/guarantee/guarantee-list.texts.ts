/*
 * Holds the texts of the screen on which a guarantee application is started. Templates and drafts
 * have separate groups, because their tables have different columns.
 */
import { bundle } from "@/resources/bundle";

/**
 * PRIVATE and PUBLIC are keys as well as labels: the screen turns them into the options of the
 * visibility column, so they must match the values in the records.
 */
export const nls = bundle("guarantee-list", {
  navLabels: {
    initiate: "Initiate Outward Guarantee",
    drafts: "Drafts",
    template: "Templates",
    navBarDescription: "Guarantee Navigation Bar",
    initiateUsing: "Initiate using",
  },
  heading: {
    initiateGuarantee: "Initiate Outward Guarantee",
  },
  messages: {
    noTemplateCreated: "You have no saved templates.",
    noDraftCreated: "You have no saved drafts.",
  },
  templates: {
    labels: {
      PRIVATE: "Private",
      PUBLIC: "Public",
      templateName: "Template Name",
      savedOn: "Saved On",
      updatedOn: "Last Updated",
      beneficiary: "Beneficiary",
      applicant: "Applicant",
      access_type: "Access Type",
      createdBy: "Created By",
      product: "Product",
      templatesTable: "List of Templates",
    },
  },
  drafts: {
    labels: {
      draftName: "Draft Name",
      savedOn: "Saved On",
      beneficiary: "Beneficiary",
      applicant: "Applicant",
      customerId: "Customer ID",
      draftsTable: "List of Drafts",
    },
  },
});
