/*
 * Names the review screens for blocking a card and for reissuing one.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_BDC: "review-debit-card-hotlisting", CH_N_RLDC: "review-reissue-card" } satisfies Reviews;
