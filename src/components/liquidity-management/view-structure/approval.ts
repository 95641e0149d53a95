import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { StructureRequest } from "../model";

const review = "review-structure" as const;

/** The form's code comes when it is needed: every page with approvals reads this list. */
const assembled = (mode?: "edit") => ({
  review,
  again: async (dashboard: DashboardContext, data: StructureRequest) => (await import("./again")).assembleAgain(dashboard, data, mode),
});

export default {
  LM_N_CST: assembled(),
  LM_N_UST: assembled("edit"),
  LM_N_PST: review,
  LM_N_RST: review,
  LM_F_EST: review,
} satisfies Reviews;
