/*
 * Holds the texts of the feedback page and its stars. The `{count}` in `stars` is filled in for
 * each star, so the fourth is called "4 of 5".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("feedback-capture", {
  header: "Feedback",
  rateExperience: "Please rate your overall experience",
  stars: "{count} of 5",
  comment: "Comment",
  commentHint: "Please enter your feedback upto 200 alphanumeric characters. Special Characters are not allowed.",
  invalidComment: "Invalid Comment.",
  submit: "Submit",
  skip: "Skip",
  neverAsk: "Never ask me again",
  thankYou: "Thank you for your feedback!",
  message: "Message",
  noGenericFeedbackErrorMsg: "The transaction you are attempting is currently unavailable.",
  ok: "OK",
});
