import { bundle } from "@/resources/bundle";

export const nls = bundle("assemble-account-structure", {
  title: "Virtual Accounts Structure",
  linkAccountHeader: "Link Accounts",
  structureCode: "Structure Code",
  link: "Link",
  noChild: "Link at least one account to the header account.",
  remove: "Remove",
  back: "Back",
  createMoreStructure: "Create More Structure",
  removeMessage1: "Selected account and all the child accounts beneath will be removed.",
  removeMessage2: "Are you sure you want to remove?",
  structureCreateMsg: "Virtual Accounts Structure created successfully.",
  structureUpdateMsg: "Virtual Accounts Structure updated successfully.",
});
