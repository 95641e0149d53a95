import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TD_F_PRTD: "review-td-partial-redeem" } satisfies Reviews;
