/*
 * Maps four codes to the same review screen, checked against Reviews.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  BR_M_CBR: "review-theme",
  BR_M_UBR: "review-theme",
  BR_M_DBR: "review-theme",
  BR_M_DEP: "review-theme",
} satisfies Reviews;
