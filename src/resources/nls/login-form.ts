/*
 * Supplies the login form's labels, the texts for recovering or unlocking a login, and the
 * messages for a login that fails. The customer support line takes its contact details from
 * bank.helpDesk when the module loads, so they are maintained there and not in this text.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * invalidCredentials names the user name and the password together, so the message doesn't reveal
 * which of them was wrong. The messages for an expired password and a locked account are separate
 * because each asks for a different step: a reset for the one, a call or visit to the bank for the
 * other.
 */
export const nls = bundle("login-form", {
  loginForm: {
    labels: {
      login: "LOGIN",
      password: "Password",
      forgotPassword: "Create/Reset Login Password",
      forgotUsername: "Forgot User ID",
      unlockUserId: "Unlock User ID",
      activeUserId: "Activate User ID",
      newUser: "New User Registration",
      cancel: "Cancel",
      anotherUser: "Another User",
      submit: "Submit",
      username: "User ID",
      custEdu: "Customer Education Videos",
      securityTips: "Security Tips",
      virtualKeyboardHelp: "Virtual Keyboard Help",
    },
    validationMsgs: {
      invalidCredentials: "Invalid Username and/or Password",
      errrorTLV10: "Your password has expired. Please use Quillmere to reset the same",
      errrorTLV5: "Your account is locked. Please contact branch/customer care center to unlock the same",
      migratedNote3: `Customer Support: ${bank.helpDesk}`,
    },
  },
  selectLanguage: "Select Language",
  userLogin: "USER LOGIN",
  errors: {
    NO_CONNECTIVITY: "Please Check your Internet Connection",
    INTERNAL_SERVER_ERROR: "Internal Server Error",
  },
  forgotPasswordTitle: "Click here to reset your Login Password",
  forgotUserIdTitle: "Click here to Retrieve your Login User ID",
  unlockUserIdClick: "Click Here To Unlock Your User Id",
  activeUserIdTitle: "Click Here To Activate Your User Id",
  userIdRequired: "User Id must be entered",
  passwordRequired: "Password must be entered",
});
