import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_TSA: "review-transfer-casa" } satisfies Reviews;
