import { bundle } from "@/resources/bundle";

export const nls = bundle("service-base", {
  noConnection: "The bank can't be reached. Please check your connection.",
  fileChanged: "{file} has changed since it was chosen. Please choose it again.",
  timeout: "The bank has not answered in time.",
  unreadable: "The bank's answer could not be read.",
  unclear: "The bank's answer doesn't say whether this was done.",
  failed: "The bank could not do this. Please try again later.",
  refused: "The bank has refused this.",
  unsure: "Your request may have been carried out. Please look it up before you repeat it.",
  mayBeRegistered: "You may have been registered already. Please try to sign in before you register again.",
  lookUp: "Look It Up",
  underWay: "Your last request is still being worked on. Please wait for its result.",
  changed: "Somebody else has changed this meanwhile. Load it again.",
  changedShown: "This has been changed meanwhile. You see it as it is now.",
  sendTwice: "Send It Twice?",
  askedBefore: "{name} asked for the same on {date}. That still waits for approval, reference {reference}.",
  wantTwice: "Do you want it a second time?",
  sendAgain: "Send Again?",
  mayBeDone:
    "The bank has not confirmed your last request, but may have carried it out. Please look it up before you send it again. Do you want to send it now?",
  doneMeanwhile: "The bank has done what you sent last. Do you want to send this, too?",
});
