/*
 * Holds the texts for the page on which an application is started and for its lists of templates
 * and drafts, grouped by where they appear.
 */
import { bundle } from "@/resources/bundle";

/**
 * Screens read a text by its path, as in `nls.heading.initiateLC`. Rewording a text is therefore
 * free of consequences for them, but renaming a key means changing its readers too.
 */
export const nls = bundle("letter-of-credit-search", {
  navLabels: {
    initiateLC: "Initiate LC",
    drafts: "Drafts",
    template: "Templates",
    initiateUsing: "Initiate using",
    navBarDescription: "Trade Finance Navigation Bar",
  },
  heading: {
    initiateLC: "Initiate Letter Of Credit",
  },
  messages: {
    noTemplateCreated: "You have no saved templates.",
    noDraftCreated: "You have no saved drafts.",
  },
  templates: {
    labels: {
      templateName: "Template Name",
      updatedOn: "Last Updated",
      beneficiary: "Beneficiary",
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
      listofDrafts: "Draft List Table",
    },
  },
});
