import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { OR_M_MNT: "review-maintenance-base" } satisfies Reviews;
