import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** Whatever is asked for of remitter IDs has one code. New ones come as a list. */
export default {
  VAMI_M_UVI: (data: { remitterIds?: unknown }) => (data.remitterIds ? "review-virtual-identifiers-create" : "review-remittance-view"),
} satisfies Reviews;
