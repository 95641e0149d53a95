/*
 * Maps both task codes for mappings to their shared review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { DB_M_CMP: "review-dashboard-mapping", DB_M_DMP: "review-dashboard-mapping" } satisfies Reviews;
