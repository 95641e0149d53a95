/*
 * Maps the codes of two sweep transactions to the components that review them.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_SIO: "review-sweep-in-transaction", CH_N_SOO: "review-sweep-out-transaction" } satisfies Reviews;
