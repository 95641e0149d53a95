/*
 * Wording for both the login PIN and the transaction passcode. The numbers of digits are written
 * out, 5 for the one and 7 for the other, so they have to change together with the two `length`
 * constants.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-pin", {
  setPin: "Set Pin",
  proceed: "Proceed",
  setMpin: "Set Login Passcode",
  setTpin: "Set Transaction Passcode",
  couldntSetupPin: "Unable to set pin.",
  passwordMatch: "Passwords do not match!",
  confirmTPin: "Confirm Transaction Passcode",
  ivalidTPinlen: "Enter 7 digits, not fewer or more.",
  ivalidMPinlen: "Enter 5 digits, not fewer or more.",
  passcodePolicy: "Passcode Policy",
  skip: "Skip",
  tpinPolicy: { length: "Must consist of 7 digits.", variety: "Must not contain more than 6 consecutive/repetitive digits." },
  mpinPolicy: { length: "Must consist of 5 digits.", variety: "Must not contain more than 4 consecutive/repetitive digits." },
});
