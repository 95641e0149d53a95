/*
 * Holds the English wording for setting up which factors confirm a user segment's transactions,
 * and passes it to `bundle` under the key "authentication". The entries of `types` and `factors`
 * have codes as keys, so renaming a key would break a lookup by its code; `HARD_TOKEN` and `HRDT`
 * are separate codes with the same text. Names in braces are places for values: `questions` with
 * "Security Question" and 3 reads "Security Question (3)".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("authentication", {
  headers: { authentication: "Authentication", VIEW: "View", EDIT: "Edit", CREATE: "Create", REVIEW: "Review" },
  labels: {
    enterpriseRole: "Enterprise Role",
    userSegments: "User Segment",
    notMaintained: "2 Factor Authentication for this user segment has not been set up yet",
    setUpNow: "Set Up Now",
    transactionType: "Transaction Type",
    transaction: "Transaction",
    level1: "Level 1",
    level2: "Level 2",
    applyToAll: "Apply to all",
    NO_OF_SEC_QUES: "No of Security Questions:",
    questions: "{factor} ({count})",
    level1Null: "First level authentication cannot be none if Second level is not none.",
    None: "-",
  },
  types: { FINANCIAL: "Financial", NONFINANCIAL: "Non Financial", MAINTENANCE: "Maintenance" },
  factors: {
    OTP: "One Time Password",
    TPIN: "Transaction Pin",
    SEC_QUE: "Security Question",
    SOFT_TOKEN: "Soft Token",
    HARD_TOKEN: "Hard Token",
    HRDT: "Hard Token",
    TOKEN: "Token",
    OTP_TPIN: "OTP_TPIN Authentication for Offline and Online OTP and TPIN",
  },
  messages: {
    invalidQuestionNumber: "Invalid number of Security Questions",
    fewerAnswered: "Some customers may have answered only {least} of the questions, and couldn't confirm this.",
    notApplied: "Please apply this choice to all first, or clear it.",
    nothingChosen: "Please choose a second factor first.",
    reviewHeader1: "You initiated a request for Authentication.Please review details before you confirm!",
  },
});
