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
      securityQuestion: "Security Question",
      answer: "Answer",
      securityQuestionNumber: "Question {number}",
      answerNumber: "Answer {number}",
      select: "Select Question",
      questions: "Questions",
      addMore: "Add More",
      edit: "Edit",
      userId: "User Id",
      submit: "Submit",
      createUserSecurityQuestion: "Create User Security Question",
      resetUserSecurityQuesion: "Reset User Security Question",
      questionConfigErrorMsg: "Security Questions have not been maintained yet. Please contact Bank Administrator.",
      otp: "OTP",
      emailOTP: "Email OTP",
      smsOTP: "SMS OTP",
      enterPin: "Enter ATM Card Pin",
      ivalidPinlen: "Enter 6 digits not fewer or more",
      ivalidPinlen2: "Enter 4 digits not fewer or more",
      enterValidPinError: "Debit Card Pin should be of 4 digits",
      enterValidExpError: "Debit Card Expiry should be of 4 characters",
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
