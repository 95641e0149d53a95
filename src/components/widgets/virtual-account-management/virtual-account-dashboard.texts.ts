/*
 * Holds the wording of the structure widget, with its prompt for when no structure is chosen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-dashboard", {
  selectVirtualStructure: "Structure Code",
  virtualAccountStructure: "Virtual Accounts Structure",
  noData: "Get tree view of Virtual Accounts Structure",
  selectText: "Select a Structure Code to view details",
});
