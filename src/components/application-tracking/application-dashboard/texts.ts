import { bundle } from "@/resources/bundle";

export const nls = bundle("application-dashboard", {
  headingText: "Application Dashboard",
  cancelApplication: "Cancel Application",
  cancelApplicationModelHeading: "Are you sure you want to cancel your application?",
  cancelApplicationModelMessage:
    "Your application will be permanently deleted and you will not be able to retrieve it once it has been cancelled.",
  cancelApplicationSuccessMessage: "Your {productType} application has been cancelled",
  awaited: "The bank goes on with the application once all who apply have agreed to it.",
  answerByLink: "If you were sent a link for it, follow it to answer.",
  return: "Return to Tracker",
});
