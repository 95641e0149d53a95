import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SCFI_M_UIS: "invoice-approval-review" } satisfies Reviews;
