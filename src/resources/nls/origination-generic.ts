import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/** The texts that all screens of an application use. */
export const nls = bundle("origination-generic", {
  /** A reassuring text for the applicant below each stage. Only some markets have it. */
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
