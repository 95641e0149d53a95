/*
 * Holds labels around a structure's accounts, among them the row action for balances and the
 * balance window's title.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-structure-tab", {
  structureHeader: "Tabular Structure",
  partyName: "Party Name",
  vAccName: "Virtual Account Name",
  vAccNumber: "Virtual Account Number",
  bal: "Balances",
  accountLinked: "Account Linked",
  accountBalanceDetails: "Account Balance Details",
  viewAccountBalanceDetails: "View More",
});
