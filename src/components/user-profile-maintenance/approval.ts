import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { UM_M_PRF: "review-profile-maintenance" } satisfies Reviews;
