/*
 * Maps CH_N_DCI to the name of its review component.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_DCI: "review-debit-card-manage-intrnatl" } satisfies Reviews;
