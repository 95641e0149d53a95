/*
 * Maps three task codes to one review component, so they share its review.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  TF_N_CBN: "review-create-beneficiary-maintenance",
  TF_N_UBN: "review-create-beneficiary-maintenance",
  TF_N_DBN: "review-create-beneficiary-maintenance",
} satisfies Reviews;
