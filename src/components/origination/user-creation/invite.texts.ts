import { bundle } from "@/resources/bundle";

export const nls = bundle("co-applicant-link", {
  coAppregister: "Register the co-applicant",
  coApplinkMsg:
    "Send a link to the co-applicant so that they may register with us. They can then view and track the application themselves.",
  primaryAppregister: "Register the primary applicant",
  primaryApplinkMsg:
    "Send a link to the primary applicant so that they may register with us. They can then view and track the application themselves.",
  awaited: "{name} has yet to register",
  awaitedHelp: "The bank goes on with the application once that is done, by the link that was sent. You can send it again.",
  email: "Email",
  sendlink: "Send Link",
  sendAgain: "Send Again",
  messages: {
    email: "Please enter a valid email ID",
    coAppMsg: "Registration link has been sent successfully to the specified email ID",
  },
});
