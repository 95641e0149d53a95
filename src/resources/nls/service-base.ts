import { bundle } from "@/resources/bundle";

export const nls = bundle("service-base", {
  noConnection: "The bank can't be reached. Please check your connection.",
  timeout: "The bank has not answered in time.",
  unreadable: "The bank's answer could not be read.",
  failed: "The bank could not do this. Please try again later.",
  unsure: "Please check whether your request went through before you repeat it.",
  underWay: "Your last request is still being worked on. Please wait for its result.",
  sendAgain: "Send Again?",
  mayBeDone:
    "The bank's answer to your last request was lost, so that it may have been carried out already. Please look it up before you send it again. Do you want to send it now?",
});
