/*
 * Sends all three virtual entity tasks to the same review screen.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  VAME_M_CVE: "review-virtual-entity-create",
  VAME_M_UVE: "review-virtual-entity-create",
  VAME_M_DVE: "review-virtual-entity-create",
} satisfies Reviews;
