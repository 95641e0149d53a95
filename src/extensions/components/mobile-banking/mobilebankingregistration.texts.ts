/*
 * Holds the wording that the screens around the mobile banking registration share, from field
 * labels to the names of actions and statuses. The MPIN reset takes the status names from here as
 * well.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * Some keys are more than names for texts. Those of `statuslist` make up the type `ActionName`,
 * and those of `states` are the status codes by which the names are looked up. Renaming one
 * therefore affects the code that uses it.
 */
export const nls = bundle("mobilebankingregistration", {
  mobreg: {
    mobile: "Mobile Banking Registration",
    customerId: "Customer ID",
    status: "Status",
    placeholder: "Please Select",
    primaryacntnum: "Primary Account Number",
    secndryactnum: "Secondary Account Number",
    mobilenum: "Mobile Number",
    newmobilenum: "New Mobile Number",
    dateofregistration: "Date Of Registration",
    enterHint: "Enter 10 Digit Mobile Number",
    mobileNoVal1: "Invalid mobile number. Mobile number should start with 9/8/7/6/5",
    mobileNoVal2: "Invalid mobile number. Mobile number should be 10 Digits",
    ok: "Ok",
    line2: `Download '${bank.name} Mobile Banking Application' from Play Store/iTunes etc.`,
    line3: "Temporary Mobile Banking PIN would be send to your registered Mobile Number after successful registration.",
    line4: "Use 'De-register' option for permanently de-activating Mobile Banking.",
    line5: "Use 'Lost' option, if Mobile Banking is to be de-activated temporarily.",
    line6: "Use 'Re-activate' option for activating the blocked Mobile Banking.",
  },
  Register: { R: "Register" },
  statuslist: {
    D: "De Registration",
    A: "Re-activation",
    L: "Block Lost Mobile",
    primary: "Modify Primary Account Number",
    MB: "Modify mobile Number",
    secondary: "Modify Secondary Account Number",
  },
  states: { NOT_REGISTERED: "Not Registered", ACTIVE: "Active", BLOCKED: "Blocked" },
});
