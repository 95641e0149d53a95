/*
 * Texts of the document upload, with the document types that stand in when a product defines none.
 */
import { bundle } from "@/resources/bundle";

/**
 * The upload screen leaves the type with the key OTHER out of the missing documents, so that key
 * must stay as it is.
 */
export const nls = bundle("upload-documents", {
  types: {
    INCOME_TAX_RETURNS: "Income Tax Returns",
    SALES_TAX_RETURNS: "Sales Tax Returns",
    FINANCIAL_STATEMENTS: "Financial Statements",
    BUSINESS_CREDIT_REPORT: "Business Credit Report",
    LEGAL_DOCUMENTS: "Legal Documents",
    OTHER: "Any Other Documents",
  },
  Documents: "Documents",
  uploadDocuments: "Upload Documents",
  uploadDocumentDescription: "Listed documents are required to process your application",
  documentType: "Document",
  chooseFile: "Choose File",
  missing: "Not Attached",
  noDocumentUploaded: "No Documents are Attached",
});
