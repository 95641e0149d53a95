import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_M_SCT: "review-spend-category-create" } satisfies Reviews;
