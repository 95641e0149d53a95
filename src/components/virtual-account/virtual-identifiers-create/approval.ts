import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** All requests about remitter IDs have the same task. Only those for new IDs contain a list. */
export default {
  VAMI_M_UVI: (data: { remitterIds?: unknown }) => (data.remitterIds ? "review-virtual-identifiers-create" : "review-remittance-view"),
} satisfies Reviews;
