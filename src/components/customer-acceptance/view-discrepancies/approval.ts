import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { TF_N_CAD: "review-discrepancies" } satisfies Reviews;
