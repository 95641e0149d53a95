import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CZMTCR: "review-epi-transaction" } satisfies Reviews;
