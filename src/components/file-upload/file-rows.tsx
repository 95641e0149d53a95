/*
 * Turns an uploaded file into labelled rows under one heading. A row that doesn't apply is `false`
 * instead of an object, which is what `!isDecided &&` yields after a decision. The transaction
 * type goes through `CodeText`, so it stays blank while its list is loading and falls back to the
 * code if the list fails. The file's identifier and description share one row.
 */
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { CodeText } from "./code-text";
import { nls } from "./file-history/texts";
import type { UploadedFile } from "./files";
import { FileStatus, workflowOf } from "./status";
import { nls as upload } from "./upload-file.texts";

const { fileHistory: texts } = nls;

/**
 * Returns the rows about an uploaded file. The confirmation of a decision omits the status and the progress, as these have just changed.
 */
export const fileRows = (file: UploadedFile, isDecided = false): SectionedRows => [
  { heading: texts.fileDetails },
  { label: texts.fileName, value: file.fileName },
  !isDecided && { label: texts.status, value: <FileStatus of={file} /> },
  { label: texts.reason, value: file.reason },
  !isDecided && { label: texts.fileWorkFlow, value: workflowOf(file) },
  { label: texts.uploadDate, value: file.uploadDate },
  { label: texts.referenceId, value: file.fileRefId },
  { label: texts.fileId, value: [file.fileIdentifier, file.description] },
  { label: texts.transactionType, value: <CodeText list="transactionTypes" code={file.transactionType} /> },
  { label: texts.noOfRecordds, value: file.noOfRecords },
  { label: upload.fileUpload.amount, value: file.totalAmount },
  { label: texts.txnRefId, value: file.transactionId },
];
