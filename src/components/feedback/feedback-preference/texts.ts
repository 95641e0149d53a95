/*
 * Holds the label and the explanation of the switch for feedback.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("feedback-preference", {
  feedbackPreferences: "Feedback Preferences",
  Note: "Note : Disabling this will disable the feedback window after every transaction.",
});
