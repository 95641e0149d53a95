/*
 * Assigns the same review component to three task codes, with `satisfies` checking the shape.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  VAMA_M_CVA: "review-virtual-account",
  VAMA_M_UVA: "review-virtual-account",
  VAMA_M_DVA: "review-virtual-account",
} satisfies Reviews;
