/*
 * Maps codes to reviews; three of them share the review of a single location.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  LO_N_ATM: "review-location-add",
  LO_N_BRN: "review-location-add",
  LO_N_DEL: "review-location-add",
  LO_N_UPL: "review-atm-branch-upload",
} satisfies Reviews;
