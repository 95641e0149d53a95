/*
 * Holds the wording of the cancellation form and its confirmation. The keys of `reasons`, such as
 * `LATER`, are also the values sent to the bank, so renaming one changes the request, while its
 * wording can change freely.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cancel-application", {
  headerName: "Cancel Application",
  cancelReason: "What is the reason for cancelling ?",
  plSpecify: "Please Specify",
  infoIcon: "Your information will not be saved, and you will have to start a new application later.",
  cancelExit: "Cancel and Exit",
  defaultCancelText: "Your application has been cancelled.",
  cancelText: "Your {offerName} application has been cancelled.",
  returnApplication: "Return to Application",
  homepage: "Go to Homepage",
  reasons: {
    LATER: "I will apply later",
    TERMS: "The terms don't suit me",
    LONG: "The application takes too long",
    OTHER: "Another reason",
  },
});
