/*
 * Wording for the two switches and their page heading.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("sms-and-missed-call-banking", {
  header: "SMS and Missed Call Banking",
  smsBanking: "SMS Banking",
  missedCallBanking: "Missed Call Banking",
});
