import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_TPL: "review-txn-password-access" } satisfies Reviews;
