/*
 * Supplies the fixed texts for creating or editing an account structure, registered as one bundle
 * under "create-structure".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("create-structure", {
  editAccountStructure: "Edit Account Structure",
  createAccountStructure: "Create Account Structure",
  structureDetails: "Structure Details",
  chooseAccounts: "Choose\u00a0Accounts",
  linkAccounts: "Link\u00a0Accounts",
  setInstrucions: "Set Instructions",
});
