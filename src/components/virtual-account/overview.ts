import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { nls as structureTexts } from "./assemble-account-structure.texts";
import { nls } from "./create-move-money.texts";

/** Returns a button for the confirm screen that leads to the overview of virtual accounts. */
export const overviewBy = (label: string): FollowUp => ({
  label,
  enters: "virtual-account-management",
});

export const overview = overviewBy(nls.goToOverview);

/** The buttons on the confirm screen of a structure. */
export const structureWays: readonly FollowUp[] = [
  { label: structureTexts.createMoreStructure, opens: "virtual-account-structure-create" },
  overviewBy(structureTexts.goToOverview),
];
