/*
 * Texts of an application's page, including those for cancelling it. The page fills in
 * `{productType}` in the success message by that name, so a reworded message has to keep the
 * placeholder as it is.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-dashboard", {
  headingText: "Application Dashboard",
  cancelApplication: "Cancel Application",
  cancelApplicationModelHeading: "Are you sure you want to cancel your application?",
  cancelApplicationModelMessage:
    "Your application will be permanently deleted and you will not be able to retrieve it once it has been cancelled.",
  cancelApplicationSuccessMessage: "Your {productType} application has been cancelled",
  awaited: "We'll continue with the application once all applicants have agreed to it.",
  answerByLink: "If you were sent a link, open it to respond.",
  return: "Return to Tracker",
});
