import { format, inLine } from "@/base-models/formatters";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { CodeText } from "./code-text";
import { nls } from "./file-history/texts";
import type { UploadedFile } from "./files";
import { FileStatus } from "./status";
import { nls as upload } from "./upload-file.texts";

const { fileHistory: texts } = nls;

/** What became of a file's records in each step on their way. */
function workflowOf({ counts = {}, noOfRecords }: UploadedFile): string[] {
  const { ERROR = 0, PENDING = 0, REJECTED = 0, EXPIRED = 0, DELETED = 0, FAILED = 0, COMPLETED = 0, APPROVED = 0 } = counts;
  const stages: [text: string, count: number][][] = [
    [
      [texts.verified, noOfRecords - ERROR],
      [texts.inError, ERROR],
    ],
    [
      [texts.pending, PENDING],
      [texts.approved, APPROVED + COMPLETED + FAILED],
      [texts.rejected, REJECTED],
      [texts.expired, EXPIRED],
    ],
    [
      [texts.process, APPROVED],
      [texts.complete, COMPLETED],
      [texts.failed, FAILED],
      [texts.deleted, DELETED],
    ],
  ];
  const textOf = ([text, count]: [string, number]) =>
    format(text, { success: count, fail: count, pending: count, rejected: count, expired: count, remove: count });
  return stages.map((stage) => inLine(stage.filter(([, count]) => count).map(textOf))).filter(Boolean);
}

/** An uploaded file, for whoever follows it and for whoever decides on it. Once he has, it doesn't stand where it stood any more. */
export const fileRows = (file: UploadedFile, isDecided = false): SectionedRows => [
  { heading: texts.fileDetails },
  { label: texts.fileName, value: file.fileName },
  !isDecided && { label: texts.status, value: <FileStatus status={file.status} /> },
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
