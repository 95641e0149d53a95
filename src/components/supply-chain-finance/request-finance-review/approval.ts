import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SCFF_AF_RF: "request-finance-review" } satisfies Reviews;
