/*
 * Holds the wording for the insurer's page and for the form that requests a call.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys of plans serve twice: the screen uses them as codes for its links, and the form sends
 * them as the chosen plan. Renaming one changes both.
 */
export const nls = bundle("apply-for-insurance", {
  header: "Brimora DUVO Life Insurance",
  plans: {
    CHILD_PLANS: "Child Plans",
    SAVING_PLAN: "Savings Plans",
    PROTECTION_PLANS: "Protection Plans",
    RETIREMENT_PLANS: "Retirement Plans",
    HEALTH_INSURANCE_PLANS: "Health Insurance Plans",
  },
  redirectionMsg: "You will be redirected to another website. Do you want to continue?",
  confirm: "Proceed",
  cancel: "Cancel",
  adviceAbout: "An advisor explains the plans and helps you to apply.",
  advice: "Request a Call",
  plan: "Plan",
  time: "Best Time to Call",
  times: { MORNING: "In the morning", AFTERNOON: "In the afternoon", EVENING: "In the evening" },
  asked: "An advisor will call you on your registered mobile number.",
});
