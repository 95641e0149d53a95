/*
 * Maps CH_N_DEM to the screen that reviews deleting a card's e-mandates.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_DEM: "review-debit-card-mandate" } satisfies Reviews;
