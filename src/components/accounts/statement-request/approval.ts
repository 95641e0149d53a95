/*
 * Picks the review by the medium: PHYSICAL gets review-physical-statement, any other value
 * review-statement-request.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  CH_N_ASR: ({ medium }: { medium: string }) => (medium === "PHYSICAL" ? "review-physical-statement" : "review-statement-request"),
} satisfies Reviews;
