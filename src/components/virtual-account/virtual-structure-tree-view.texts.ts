/*
 * Holds the tree view's heading, total and deletion texts. The tests expect the wording of
 * zeroBalanceError when child accounts still hold money.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-structure-tree-view", {
  header: "Virtual Accounts Structure",
  deleteConfirm: "Virtual Accounts Structure",
  totalbalance: "Total Balance",
  delete: "Delete",
  askForDelete: "Are you sure you want to delete this Virtual Accounts Structure?",
  zeroBalanceError: "Balance of all the child accounts should be zero to delete this structure",
  structureDeleteMsg: "Virtual Accounts Structure deleted successfully.",
});
