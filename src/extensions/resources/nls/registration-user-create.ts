/*
 * Holds the texts for choosing passwords at registration and for the messages that follow, under
 * the bundle name "bank-registration-user-create". They form two groups, one for the password
 * fields and one for messages.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The two kinds of placeholder differ: `${bank.name}` is filled in as soon as this module loads,
 * while `{userId}` stays in the text as it is and has to be replaced when the message is shown.
 */
export const nls = bundle("bank-registration-user-create", {
  logIn: {
    passwordLabel: "Enter Login Password",
    reEnterPasswordLabel: "Re Enter Login Password",
    transactionPasswordLabel: "Transaction Password",
    reEnterTxnPasswordLabel: "Re Enter Transaction Password",
    login: "Login",
    loginPassword: "Set Only Login Password",
    bothPassword: "Set both Login and transaction Password",
    passwordMatch: "The Password must match!",
    passwordsAlike: "Your login password and transaction password must differ.",
  },
  messages: {
    finishMessage: "Successful!",
    agreementCheck: "Please accept the Terms and Conditions",
    terms: "I agree to Terms and Conditions",
    termsAndConditionsPopUp: `${bank.name} Terms and Conditions`,
    userRegistrationSuccessMessage: "You have Successfully registered for Net Banking and your Net Banking User Id is {userId}.",
    userRegistrationConfirmationMessage: "Please click below to login.",
    userRegistrationSuccessMessageWithoutCard1: "You can set the Transaction password using debit card details after login.",
  },
});
