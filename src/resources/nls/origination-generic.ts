import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/** What every screen of an application says. */
export const nls = bundle("origination-generic", {
  /** Some markets reassure who applies, below each stage. */
  productFooter: { line1: "", rights: bank.copyright },
  common: {
    ok: "Ok",
    done: "Done",
    edit: "Edit",
    continue: "Continue",
    login: "Login",
    skip: "Skip",
    register: "Register",
    name: "{firstName} {lastName}",
    amount: "Amount",
    tenure: "Tenure",
    error: "Error",
    warning: "Warning",
    info: "Info",
    saveLater: "Save for Later",
    revSubmit: "Review & Submit",
    submitApplication: "Submit Application",
    returnApplication: "Return to Application",
    trackApplication: "Track your Application",
    homepage: "Go to Homepage",
  },
});
