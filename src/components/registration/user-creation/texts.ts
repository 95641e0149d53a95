/*
 * Holds the texts for choosing a login and for the page shown afterwards. The screen also passes
 * `messages` as a whole to the checkbox for the terms, so a key that the screen doesn't read by
 * name may still be needed there.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("registration-user-create", {
  headerName: "Registration",
  buttons: {
    finishButton: "Sign Up",
  },
  logIn: {
    nameLabel: "User Name",
    passwordLabel: "Password",
    reEnterPasswordLabel: "Re Enter Password",
    login: "Login",
  },
  messages: {
    usernamePlaceholder: "Please enter User Name",
    logInDetails: "Create your log in details",
    finishMessage: "Successful!",
    confirmationMessage1: "Please click on the Login to start banking - anywhere, anytime!",
    agreementCheck: "Please accept the Terms and Conditions",
    terms: "I agree to Terms and Conditions",
    termsAndConditionsPopUp: `${bank.name} Terms and Conditions`,
    userRegistrationSuccessMessage: "Congratulations, you have successfully registered yourself!",
    userRegistrationConfirmationMessage: "Please click below to login.",
  },
});
