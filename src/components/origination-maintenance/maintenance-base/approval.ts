import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { Changes } from "./model";

export default {
  OR_M_MNT: {
    review: "review-maintenance-base",
    again: (dashboard, { parts }: { parts: readonly Changes[] }) =>
      dashboard.loadComponent("maintenance-base", { wanted: Object.assign({}, ...parts) }),
  },
} satisfies Reviews;
