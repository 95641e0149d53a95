import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_DCP: "review-debit-card-atmposlimit" } satisfies Reviews;
