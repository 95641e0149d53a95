import { bundle } from "@/resources/bundle";

/** Headings for the columns of the approval lists. */
export const nls = bundle("bulk-record-admin", {
  bulkRecordAdmin: {
    labels: {
      type: "Type",
      referenceNo: "Reference No",
      initiatedBy: "Initiated By",
      status: "Status",
      fileName: "File Name",
      totalAmount: "File Amount",
      valueDate: "Value Date",
      fileIdentifier: "File Identifier",
      recRefId: "Record Reference No",
      fileReferenceNo: "File Reference No",
    },
  },
});
