/*
 * Sends three codes to the same review screen for nominees.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  NM_M_CNM: "review-add-edit-nominee",
  NM_M_UNM: "review-add-edit-nominee",
  NM_M_DNM: "review-add-edit-nominee",
} satisfies Reviews;
