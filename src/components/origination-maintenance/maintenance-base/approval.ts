/*
 * Links requests stored as OR_M_MNT to their review screen, and reopens one in the form by passing
 * its lists as `wanted`.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { Changes } from "./model";

export default {
  OR_M_MNT: {
    review: "review-maintenance-base",
    again: (dashboard, wanted: Changes) => dashboard.loadComponent("maintenance-base", { wanted }),
  },
} satisfies Reviews;
