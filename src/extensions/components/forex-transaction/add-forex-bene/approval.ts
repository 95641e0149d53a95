/*
 * Points three codes to the same review, with the keys and values checked against Reviews.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  FX_N_ABN: "review-add-forex-bene",
  FX_N_UBN: "review-add-forex-bene",
  FX_N_DBN: "review-add-forex-bene",
} satisfies Reviews;
