import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { AC_M_PRA: "review-party-base" } satisfies Reviews;
