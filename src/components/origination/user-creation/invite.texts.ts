/*
 * Supplies the texts of the form that sends an applicant a link to register, with one wording for
 * the primary applicant and another for a co-applicant.
 */
import { bundle } from "@/resources/bundle";

/**
 * `format` in invite.tsx fills `{name}`, so the placeholder has to stay in these texts. `awaited`
 * is shown for an applicant without a `partyId`, `unagreed` for one who has it.
 */
export const nls = bundle("co-applicant-link", {
  coAppregister: "Register the co-applicant",
  coApplinkMsg:
    "Send a link to the co-applicant so that they may register with us. They can then view and track the application themselves.",
  primaryAppregister: "Register the primary applicant",
  primaryApplinkMsg:
    "Send a link to the primary applicant so that they may register with us. They can then view and track the application themselves.",
  awaited: "{name} hasn't registered yet",
  unagreed: "{name} hasn't agreed to the application yet",
  awaitedHelp: "We'll continue with the application once they have.",
  sent: "We've already sent a link. You can send it again.",
  unsent: "No link has been sent yet.",
  email: "Email",
  sendlink: "Send Link",
  sendAgain: "Send Again",
  messages: {
    email: "Please enter a valid email ID",
    anothers: "This email ID belongs to {name}. Please enter another one",
    coAppMsg: "Registration link has been sent successfully to the specified email ID",
  },
});
