/*
 * Maps the key `SR_N_CRT` to the name of the review screen in this folder.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { SR_N_CRT: "review-service-request" } satisfies Reviews;
