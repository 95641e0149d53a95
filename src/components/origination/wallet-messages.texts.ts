import { bundle } from "@/resources/bundle";

/** Error messages of the wallet sign-up. */
export const nls = bundle("messages-wallet", {
  email: "Please enter a valid Email",
  firstName: "Please enter a valid First Name",
  lastName: "Please enter a valid Last Name",
  salutation: "Please select a Salutation",
  gender: "Please select Gender",
  mobileNumber: "Please provide valid mobile number",
  passwordBlank: "Password cannot be blank",
  birthDate: "Please enter Date of Birth",
  verificationCode: "Please provide valid verification code",
  wrongVerificationCode: "Verification code does not match. Please enter a valid verification code",
});
