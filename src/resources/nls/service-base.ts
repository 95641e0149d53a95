/*
 * Messages about what became of a request to the bank. They separate a request that failed or was
 * declined from one whose outcome is unknown, because repeating the second kind could carry it out
 * twice. Further texts ask before a repeat is sent.
 */
import { bundle } from "@/resources/bundle";

/**
 * Keep "failed" and "unsure" distinct: the first invites another try later, the second asks the
 * user to check first. The names in braces, such as {file} and {reference}, mark values and aren't
 * wording.
 */
export const nls = bundle("service-base", {
  noConnection: "The bank can't be reached. Please check your connection.",
  fileChanged: "{file} has changed since it was chosen. Please choose it again.",
  timeout: "The bank didn't respond in time.",
  unreadable: "We couldn't read the bank's response.",
  unclear: "We can't tell whether your request went through.",
  failed: "We couldn't complete this. Please try again later.",
  refused: "Your request was declined.",
  unsure: "Your request may have gone through. Please check before you try again.",
  mayBeRegistered: "You may already be registered. Please try to log in before you register again.",
  lookUp: "Check Now",
  underWay: "Your last request is still being processed. Please wait for the result.",
  changed: "This has changed since you opened it. Please reload it.",
  changedShown: "This has changed. You're now seeing the latest version.",
  sendTwice: "Send Again?",
  askedBefore: "{name} made the same request on {date}. It still awaits approval, reference {reference}.",
  wantTwice: "Do you want to send it again?",
  sendAgain: "Send Again?",
  mayBeDone:
    "The bank hasn't confirmed an earlier request like this one, but it may have gone through. Please check before you send it again. Do you want to send it now?",
  doneMeanwhile: "Your last request went through. Do you want to send this one too?",
});
