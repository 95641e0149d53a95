import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AC_M_URA: "review-user-base" } satisfies Reviews;
