/*
 * The wording for recovering a forgotten user ID, for the form as well as for the message after
 * success. `clickHere` is the text that leads from that message to the login.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("forgot-user", {
  buttons: {
    continueButton: "Continue",
  },
  messages: {
    clickHere: "Login to your bank account.",
    usernameEmail: "Username sent successfully on your email address / mobile number.",
    enterDetails: "To retrieve your Username, please enter your email address and date of birth registered in your bank account.",
    usernamePlaceholder: "Please enter your email ID",
  },
  details: {
    nameLabel: "Email",
    dobLabel: "Date of Birth",
  },
  header: {
    forgotUserName: "Forgot Username",
    success: "Successful",
  },
});
