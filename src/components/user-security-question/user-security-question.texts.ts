/*
 * Holds the texts that the form, the review and the view of security questions share. The
 * placeholder {number} is filled in by the screens with a position counted from 1, so the first
 * label reads "Question 1". Its name has to match the one they pass, and the tests find fields and
 * buttons by these wordings.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-security-question", {
  userSecurityQuestion: {
    headers: {
      userSecurityQuestion: "Security Question Maintenance",
    },
    labels: {
      notMaintained: "User Security Questions have not been set up yet.",
      setUpNow: "Set up now",
      skip: "Skip",
      securityQuestionNumber: "Question {number}",
      answerNumber: "Answer {number}",
      addMore: "Add More",
      edit: "Edit",
      questionConfigErrorMsg: "Security Questions have not been maintained yet. Please contact Bank Administrator.",
    },
    fieldname: {
      securityText:
        "Security questions may be used as second level of authentication for completing your transactions. These questions can be set up later from the menu options.",
      securityTextLine3: "Do you want to set them up now?",
    },
    messages: {
      pleaseSelect: "Please select",
      duplicateQuestions: "Duplicate Questions selected. Please select different questions",
      reviewHeader1: "You initiated a request for User Security Questions. Please review details before you confirm!",
    },
  },
});
