/*
 * Holds the names under which files and single records are reviewed.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("record-approval", { fileApproval: "Bulk File Approval", bulkRecordApproval: "Bulk Record Approval" });
