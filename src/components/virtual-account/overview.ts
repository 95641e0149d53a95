import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as structureTexts } from "./assemble-account-structure.texts";
import { nls } from "./create-move-money.texts";

/** Leads from a confirm screen to the module's overview. */
export const overviewBy = (label: string): FollowUp => ({
  label,
  enters: "virtual-account-management",
});

export const overview = overviewBy(nls.goToOverview);

/** From what became of a structure. */
export const structureWays: readonly FollowUp[] = [
  { label: structureTexts.createMoreStructure, opens: "virtual-account-structure-create" },
  overviewBy(structureTexts.goToOverview),
];
