import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SCFI_AF_CI: "review-invoice-form", SCFI_AF_UI: "review-invoice-form" } satisfies Reviews;
