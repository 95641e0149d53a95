import { bundle } from "@/resources/bundle";

export const nls = bundle("application-additional-details", {
  additionalInfo: "Additional Information",
  fillAdditional: "Please provide additional details for your application",
  allThere: "You have provided all additional details. Open a section to check or change it.",
  ahead:
    "Once all of it is there, the bank opens your loan, pays it out and takes the fees that are due. Nothing can be changed afterwards.",
  completed: "Your application is complete and your loan is open. This is what you have chosen.",
  return: "Return to Tracker",
  back: "Back",
});
