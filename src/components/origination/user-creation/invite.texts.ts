import { bundle } from "@/resources/bundle";

export const nls = bundle("co-applicant-link", {
  coAppregister: "Register the co-applicant",
  coApplinkMsg:
    "Send a link to the co-applicant so that they may register with us. They can then view and track the application themselves.",
  primaryAppregister: "Register the primary applicant",
  primaryApplinkMsg:
    "Send a link to the primary applicant so that they may register with us. They can then view and track the application themselves.",
  email: "Email",
  sendlink: "Send Link",
  messages: {
    email: "Please enter a valid email ID",
    coAppMsg: "Registration link has been sent successfully to the specified email ID",
  },
});
