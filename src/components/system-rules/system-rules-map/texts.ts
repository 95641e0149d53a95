/*
 * Holds the texts of the system rules form. The keys of `stepNames` are login step codes, and the
 * type of `loginConfigId` takes its known codes from them, so a new entry extends both. `failed`
 * and `stepsFailed` are the alternatives for a refused save.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("system-rules", {
  header: "System Rules",
  enterpriseRole: "Enterprise Role",
  limits: "Limits - Entity Level Configuration",
  limitPackages: "Select Limit Packages",
  selectPackage: "Please select the Limit Package for all Entities",
  noPackages: "No limit packages have been assigned.",
  steps: "First Time Login - Steps Configuration",
  number: "No.",
  screens: "Name of Screens",
  mandatory: "Mandatory",
  select: "Select",
  reorder: "Reorder",
  up: "Click arrow to move up",
  down: "Click arrow to move down",
  banner: "You initiated a request for updating system rules. Please review details before you confirm!",
  failed: "Creation Failed",
  stepsFailed: "Login Flow Configuration Failed",
  stepNames: {
    CHANGE_PASSWORD: "Change Password",
    SETUP_SECURITY_QUESTIONS: "Security Questions",
    ACCEPT_TERMS_CONDS: "Terms and Conditions",
  },
});
