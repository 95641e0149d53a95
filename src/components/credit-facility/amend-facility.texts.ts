/*
 * Passes the texts about a facility's collaterals to `bundle`: an introduction, labels, actions
 * and a message for an empty list. As code refers to the keys, renaming one affects its users,
 * rewording doesn't.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("amend-facility", {
  Collaterals: "Collaterals",
  Yourexistingcollateralsarelistedbelowyoucanaddnewcollateralsifrequired:
    "Your existing collaterals are listed below, you can add new collaterals if required",
  AddCollaterals: "Add Collaterals",
  CollateralId: "Collateral Id",
  collateraldescription: "collateral description",
  CollateralAmount: "Collateral Amount",
  AvailableAmount: "Available Amount",
  RevisionDate: "Revision Date",
  type: "Type",
  EstimatedValue: "Estimated Value",
  purpose: "Purpose",
  edit: "Edit",
  remove: "Remove",
  noItemsToDisplay: "No collaterals are added",
});
