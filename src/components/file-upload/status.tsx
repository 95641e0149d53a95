import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import type { FileRecordStatus } from "@/records/files";
import { nls } from "./file-history/texts";

const kinds: Partial<Record<FileRecordStatus, "good" | "bad" | "waiting">> = {
  COMPLETED: "good",
  PENDING: "waiting",
  UPLOADED: "waiting",
  FAILED: "bad",
  ERROR: "bad",
  REJECTED: "bad",
};

export const statuses = Object.entries(nls.statuses).map(([value, label]) => ({ value, label }));

/** Where a file or a record of it stands. */
export const FileStatus = ({ status }: { status: FileRecordStatus }) => (
  <StatusBadge kind={kinds[status]}>{nls.statuses[status]}</StatusBadge>
);
