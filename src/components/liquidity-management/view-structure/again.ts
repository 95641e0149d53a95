/*
 * Turns a request back into the model of the form: its flat accounts become a tree again, headed
 * by the customer's name.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import { fetchOwnName } from "@/records/parties";
import type { StructureRequest } from "../model";
import { treeOf } from "../structure-tree";

/** Opens the form with a structure that was sent back. */
export async function assembleAgain(
  dashboard: DashboardContext,
  { structureList: [flat] }: StructureRequest,
  mode?: "edit",
): Promise<void> {
  const { structureId, versionNo } = flat.structureKey;
  // An edit goes back by one version, e.g. from 3 to 2; without a mode the key stays as it is.
  const structureKey = mode ? { structureId, versionNo: versionNo! - 1 } : flat.structureKey;
  const accountlst = treeOf(flat, await fetchOwnName())!;
  await dashboard.loadComponent("create-structure", { mode, editStructureModel: { structureList: { ...flat, structureKey, accountlst } } });
}
