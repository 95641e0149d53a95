import { bundle } from "@/resources/bundle";

/** The documents of an application, while it is filled in and afterwards. */
export const nls = bundle("application-documents", {
  applicant: "Applicant",
  noFile: "No file selected. Please select a file to upload",
  documents: "Documents",
  none: "No documents added",
  documentDownloadClickTitle: "Click for Document Download",
  deleteDocumentClick: "Delete Document",
  uploadDocuments: "Upload Documents",
  saveAndContinue: "Save and Continue",
  required: "(required)",
  remarks: "Remarks",
  tableHeading: "Attached Documents",
  uploadDocumentText1: "Upload documents to support the following proofs.",
  uploadDocumentText2: "Click here to view instructions.",
  uploadDocumentText3:
    "Please note - Certain documents are required by the bank to process your application. You will not be able to submit the application unless you have uploaded the required documents.",
  uploadDocumentPolicyTitle: "Instructions For Uploading Documents",
  documentIns1: "Documents marked as 'required' need to be uploaded on a mandatory basis.",
  documentIns2: "Multiple documents can be attached against each document type.",
  documentIns3: "The total size of all documents must not exceed 5 MB.",
  documentIns4: "Supported file types are - .JPEG, .PNG, .DOC.",
});
