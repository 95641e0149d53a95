/*
 * Holds the English texts for entering several invoices and for their templates, in one bundle
 * each. Names in braces, such as `{number}`, are placeholders to be filled in when the text is
 * shown.
 */
import { bundle } from "@/resources/bundle";

/**
 * The hint ends in "Use" because the screen puts the bulk upload button right after it. Of the
 * errors, `submit` reports the first that applies: `unsaved`, `unchecked`, then `taken`.
 */
export const nls = bundle("multiple-invoice-creation", {
  header: "Create Invoice",
  partyId: "Party ID : {partyId}",
  navigation: "Choose between new invoice and template options",
  newInvoice: "New Invoice",
  template: "Template",
  title: "Multiple Online Invoice Creation",
  hint: "Facing difficulty in entering data for multiple invoices? Use",
  bulkUpload: "Bulk Upload",
  invoice: "Invoice {number}",
  addInvoice: "Add Invoice",
  saveAsTemplate: "Save As Template",
  templateName: "Template Name",
  checkAvailability: "Check Availability",
  available: "Available",
  unavailable: "Unavailable",
  errors: {
    unsaved: "Please save your invoices",
    unchecked: "Please check the availability",
    taken: "Template Name is unavailable",
    templateName: "Please enter a valid input",
  },
});

export const templates = bundle("create-invoice-template", {
  templates: "templates",
  savedInvoices: "Saved Invoices",
  templateName: "Template Name",
  count: "No. of Invoices Saved",
  createdBy: "Created By",
  lastUpdated: "Last Updated",
  question:
    "Do you wish to clear the saved invoices on Create Invoice Page?<br>Click 'Yes' to clear or Click 'No' to merge the template with the saved invoices.",
  yes: "Yes",
  no: "No",
  cancel: "Cancel",
});
