import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_TBU: "review-debit-card-block-unblock" } satisfies Reviews;
