/*
 * Sends both transaction codes to one review screen, which handles new links and deletions alike.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default { CH_N_SWIN: "review-sweep-in-link", CH_N_SWIN_D: "review-sweep-in-link" } satisfies Reviews;
