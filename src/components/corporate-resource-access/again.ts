import type { DashboardContext } from "@/framework/dashboard-context";
import type { AccessRecord, Removal } from "./access";

/** Opens a request that was sent back, with its values. */
export const again = async (dashboard: DashboardContext, data: AccessRecord | Removal): Promise<void> => {
  const wanted = "module" in data ? data : await (await import("./access")).findAccess(data);
  const { partyId, userId, module } = wanted;
  return dashboard.loadComponent("attribute-details", { partyId, userId, module, isEdited: true, wanted });
};
