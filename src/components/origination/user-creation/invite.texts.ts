import { bundle } from "@/resources/bundle";

export const nls = bundle("co-applicant-link", {
  coAppregister: "Register the co-applicant",
  coApplinkMsg:
    "Send a link to the co-applicant so that they may register with us. They can then view and track the application themselves.",
  primaryAppregister: "Register the primary applicant",
  primaryApplinkMsg:
    "Send a link to the primary applicant so that they may register with us. They can then view and track the application themselves.",
  awaited: "{name} has yet to register",
  unagreed: "{name} has yet to agree to what is applied for",
  awaitedHelp: "The bank goes on with the application once that is done.",
  sent: "A link was sent for it, which you can send again.",
  unsent: "No link for it was sent yet.",
  email: "Email",
  sendlink: "Send Link",
  sendAgain: "Send Again",
  messages: {
    email: "Please enter a valid email ID",
    anothers: "This email ID belongs to {name}. Please enter another one",
    coAppMsg: "Registration link has been sent successfully to the specified email ID",
  },
});
