/*
 * Maps the task codes of dashboard templates to their shared review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  DB_M_CDB: "preview-dashboard-design",
  DB_M_UDB: "preview-dashboard-design",
  DB_M_DDB: "preview-dashboard-design",
} satisfies Reviews;
