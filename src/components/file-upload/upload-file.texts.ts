/*
 * Holds the texts of the upload form and its result. Names in braces are filled by format from the
 * keys of the object it gets, so renaming one means changing the caller too: with wrong 2 and
 * noOfRecords 10, someWrong says "2 of 10". The texts with fileId get it from the form under that
 * name, although the records call it fileIdentifier.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("upload-file", {
  fileUpload: {
    title: "Bulk File Upload",
    fileid: "File Identifier",
    fileIdDesc: "{fileId} - {description}",
    transactionType: "Transaction Type",
    fileType: "File Format Type",
    approvalType: "Approval Type",
    approvalTypeDesc: "{approvalType} Level",
    accountingType: "Accounting Type",
    amount: "Amount",
    amountOfAll: "Total of all payments in the file",
    chooseFile: "Choose File",
    done: "Ok",
    upload: "Upload",
    success: "File uploaded successfully.",
    someWrong: "File uploaded. Records that won't be processed: {wrong} of {noOfRecords}. See the file's details.",
    uploadedBefore: "{fileName} was already uploaded on {date}, reference {fileRefId}. Do you want to upload it again?",
    selectFI: "Please select a file identifier.",
    noFileFoundErrorMessage: "Please choose a file to upload",
    fileIdis: "File Identifier : {fileId} - {description}",
    fileNameis: "File Name : {fileName}",
    fileRefIdis: "File Reference Id : {fileRefId}",
    viewFileDetails: "View File Details",
    sample: "Click here to download Bulk Upload Sheet",
    note1:
      "Note: If your beneficiary's eTolvany Account is migrated to Brimora, then select transaction type as NEFT with IFSC VRTQ0000136.",
  },
});
