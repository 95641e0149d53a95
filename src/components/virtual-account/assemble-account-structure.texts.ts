/*
 * Holds the wording for building a virtual account structure: linking accounts, removing them
 * again, deleting the structure and reporting success. The removal warning is split into two
 * texts, a statement about the child accounts and the question itself.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("assemble-account-structure", {
  linkAccountHeader: "Link Accounts",
  link: "Link",
  noChild: "Link at least one account to the header account.",
  remove: "Remove",
  goToOverview: "Go To Overview",
  createMoreStructure: "Create More Structure",
  removeMessage1: "Selected account and all the child accounts beneath will be removed.",
  removeMessage2: "Are you sure you want to remove?",
  othersGo: "The accounts you linked don't match this choice and will be removed. Do you want to continue?",
  deleteConfirm: "Delete Confirm",
  askForDelete: "Are you sure you want to delete this Virtual Account Structure?",
  structureCreateMsg: "Virtual Accounts Structure created successfully.",
  structureUpdateMsg: "Virtual Accounts Structure updated successfully.",
});
