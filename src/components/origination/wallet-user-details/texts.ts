/*
 * Texts of the personal details form. Two of them tell of differing passwords: `passwordMismatch`
 * is handed to the password field, while `differ` is shown in a dialog after the user has tried to
 * send the form.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-user-details", {
  header: "Info",
  personalInformation: "Please share your personal information.",
  salutation: "Salutation",
  ownSalutation: "Your own salutation",
  firstName: "First Name",
  lastName: "Last Name",
  gender: "Gender",
  birthDate: "Date of Birth",
  email: "Email",
  emailHelp: "This will be your user name. We'll send a code there.",
  emailCode: "Check your Email Id for verification code",
  password: "Password",
  confirmPassword: "Confirm Password",
  passwordMismatch: "Password and confirm password does not match",
  differ: "Password doesn't matches",
  marketingConsent: "The bank may tell me about its offers",
  submit: "Submit",
});
