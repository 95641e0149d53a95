/*
 * Texts for choosing a loan's additional details. `ahead` and `completed` go to the shared
 * follow-up page, while `additionalInfo` also describes two of the pending actions' cards.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-additional-details", {
  additionalInfo: "Additional Information",
  fillAdditional: "Please provide additional details for your application",
  allThere: "You have provided all additional details. Open a section to check or change it.",
  ahead: "Once everything is complete, the bank will open and pay out your loan and collect any fees due. You can't change anything later.",
  completed: "Your application is complete and your loan is open. Here is what you chose.",
  return: "Return to Tracker",
  back: "Back",
});
