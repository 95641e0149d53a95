/*
 * Holds the texts for registering and deregistering the mobile app, used by the screen and by its
 * start page. The two description paragraphs are about registering, so the start page leaves them
 * out when it offers to deregister.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("mobile-app-registration-deregistration", {
  header: "Register/De-Register for Mobile Application",
  register: "Register",
  deregister: "De-Register",
  confirmation: "CCONFIRMATION",
  confirmMessage: "You request has been complete successfully.",
  ok: "OK",
  activationCode: "Activation Code:",
  description: {
    first: "This is the first step for registering for the Mobile Application.",
    second:
      "Once you initiate registration, a 9-digit activation code is generated and sent to your registered mobile number, which is required during registration in the mobile application.",
  },
});
