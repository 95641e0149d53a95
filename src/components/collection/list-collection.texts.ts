/*
 * Holds the English texts of the screen where a collection is started from an empty form, a
 * template or a draft.
 */
import { bundle } from "@/resources/bundle";

/**
 * `navLabels` is handed over as a whole, so the screen that imports these texts names none of its
 * keys. The labels of templates and drafts are read one by one for the table columns.
 */
export const nls = bundle("list-collection", {
  navLabels: {
    initiate: "Initiate Collection",
    drafts: "Drafts",
    template: "Templates",
    navBarDescription: "Collection Navigation Bar",
    initiateUsing: "Initiate using",
  },
  heading: {
    collectionInitiation: "Initiate Collection",
  },
  messages: {
    noTemplateCreated: "You have no saved templates.",
    noDraftCreated: "You have no saved drafts.",
  },
  templates: {
    labels: {
      templateName: "Template Name",
      savedOn: "Saved On",
      updatedOn: "Last Updated",
      beneficiary: "Beneficiary",
      applicant: "Applicant",
      access_type: "Access Type",
      createdBy: "Created By",
      product: "Product",
      listofTemplates: "Template List Table",
    },
  },
  drafts: {
    labels: {
      draftName: "Draft Name",
      savedOn: "Saved On",
      beneficiary: "Beneficiary",
      applicant: "Applicant",
      customerId: "Customer ID",
      listofDrafts: "Draft List Table",
    },
  },
});
