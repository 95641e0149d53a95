import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { StructureRequest } from "../model";

const review = "review-structure" as const;

/** The form's code is loaded only when it's needed, as every page with approvals imports this file. */
const assembled = (mode?: "edit") => ({
  review,
  again: async (dashboard: DashboardContext, data: StructureRequest) => (await import("./again")).assembleAgain(dashboard, data, mode),
});

export default {
  GR_M_CNS: assembled(),
  GR_M_ES: assembled("edit"),
  GR_M_MSP: review,
  GR_M_MSR: review,
  GR_M_IMS: review,
} satisfies Reviews;
