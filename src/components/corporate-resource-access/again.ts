import type { DashboardContext } from "@/framework/dashboard-context";
import type { AccessRecord } from "./access";

/** What was sent back is edited as it was asked for. */
export const again = (dashboard: DashboardContext, wanted: AccessRecord): Promise<void> => {
  const { partyId, userId, module } = wanted;
  return dashboard.loadComponent("attribute-details", { partyId, userId, module, isEdited: true, wanted });
};
