import { format, joinTexts } from "@/base-models/formatters";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import type { FileRecordStatus } from "@/records/files";
import { nls } from "./file-history/texts";
import type { UploadedFile } from "./files";

const { fileHistory: texts } = nls;

const kinds: Partial<Record<FileRecordStatus, "good" | "bad" | "waiting">> = {
  COMPLETED: "good",
  PENDING: "waiting",
  UPLOADED: "waiting",
  FAILED: "bad",
  ERROR: "bad",
  REJECTED: "bad",
};

export const statuses = Object.entries(nls.statuses).map(([value, label]) => ({ value, label }));

/** The status of a record, or of a file as a whole. */
export const RecordStatus = ({ status }: { status: FileRecordStatus }) => (
  <StatusBadge kind={kinds[status]}>{nls.statuses[status]}</StatusBadge>
);

const textOf = ([text, count]: [string, number]) =>
  format(text, { success: count, fail: count, pending: count, rejected: count, expired: count, remove: count });

/**
 * Returns a text for each stage of a file: its check, its approval and its execution. Each contains the number of records by result, e.g.
 * "Complete(1), Failed(1)".
 */
export function workflowOf({ counts = {}, noOfRecords }: UploadedFile): string[] {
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
  return stages.map((stage) => joinTexts(stage.filter(([, count]) => count).map(textOf))).filter(Boolean);
}

/** The status of a file. If the bank has refused only some of its records, the numbers are shown instead. */
export function FileStatus({ of: file }: { of: UploadedFile }) {
  const { FAILED = 0, COMPLETED = 0, APPROVED = 0 } = file.counts ?? {};
  if (!FAILED || !(COMPLETED || APPROVED)) return <RecordStatus status={file.status} />;
  return <StatusBadge kind="bad">{workflowOf(file).at(-1)!}</StatusBadge>;
}
