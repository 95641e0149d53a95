import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** Files and their records are told by their kind: each has tasks of its own. */
export default {
  BULK_FILE: "file-approval",
  NON_FINANCIAL_BULK_FILE: "file-approval",
  BULK_RECORD: "record-approval",
  NON_FINANCIAL_BULK_RECORD: "record-approval",
  BULK_RECORD_ADMIN: "record-approval",
  FU_M_FI: "review-file-identifier-create",
  FU_M_UFIM: "review-user-map",
} satisfies Reviews;
