import { bundle } from "../bundle";

/** The documents that have to be presented, and those attached. */
export const nls = bundle("document-details", {
  labels: {
    documentsRequired: "Documents Required",
    docName: "Document Name",
    original: "Original",
    forwardSlash: "/",
    copies: "Copies",
    clause: "Clause",
    clauses: "Clauses",
    clauseDesc: "Clause Description",
    selectClause: "Select Clause",
    documentTable: "Document Table",
    documentsToBePresented: "Documents to be presented within/beyond",
    daysAfterShipment: "days after the date of shipment but within validity of this credit.",
    documentsPresentedInDays:
      "Documents to be presented within/beyond {noOfDays} days after the date of shipment but within validity of this credit.",
    incoterm: "Incoterms",
    docType: "Document Type",
    docId: "Document Id",
    docCategory: "Document Category",
    documentsPresented: "Documents Presented",
    remarks: "Remarks",
    attachDocument: "Attach Document",
    attachAnotherDocument: "Attach Another Document",
    fileName: "File Name",
    dateOfAttachement: "Date of Attachment",
    remove: "Remove",
    attachedDocuments: "Attached Documents",
    deletedDocuments: "Deleted Documents",
    docForLC: "Attach Document to Letter of Credit",
    documentClauses: "{docName} Clauses",
  },
});
