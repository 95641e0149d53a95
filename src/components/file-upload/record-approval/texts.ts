import { bundle } from "@/framework/nls";

export const nls = bundle("record-approval", { fileApproval: "Bulk File Approval" });
