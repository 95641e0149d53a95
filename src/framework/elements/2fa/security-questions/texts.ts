/*
 * Texts about security questions. If the challenge names no questions, the screen pairs `tooFew`
 * with `answerMore` for users who have answered some, and `notMaintained` with `setUpNow` for the
 * others, which includes the case where the answered questions couldn't be read.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("security-question", {
  securityQuestion: {
    labels: {
      notMaintained: "Security Questions has not been set up yet",
      setUpNow: "Set up now",
      tooFew: "Please set up at least one more security question to continue",
      answerMore: "Answer another one",
      securityQuestion: "Security Question",
      questions: "Questions",
      addMore: "Add More",
      maintenance: "Maintenance",
    },
    headers: {
      securityQuestion: "Security Question Maintenance",
    },
    messages: {
      sec_que_placeHolder: "Type a question. Example: What is your mother's maiden name ?",
      questionsNotEntered: "No questions entered.",
      emptyQuestion: "Question is empty.",
      reviewHeader1: "You initiated a request for Security Question Maintenance. Please review details before you confirm!",
    },
  },
});
