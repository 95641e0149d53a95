import { bundle } from "@/resources/bundle";

export const nls = bundle("set-pin", {
  setPin: "Set Pin",
  pinOptions: "Pin Options",
  pinPasscode: "{number} Pin Code",
  proceed: "Proceed",
  setMpin: "Set Login Passcode",
  setTpin: "Set Transaction Passcode",
  confirmPin: "Confirm Login Passcode",
  pinDidntMatch: "Pin did not Match",
  couldntSetupPin: "Unable to set pin.",
  pinShouldhaveOnlyNumber: "A pin should have only numbers.",
  passwordMatch: "Passwords do not match!",
  confirmTPin: "Confirm Transaction Passcode",
  ivalidTPinlen: "Enter 7 digits, not fewer or more.",
  ivalidMPinlen: "Enter 5 digits, not fewer or more.",
  passcodePolicy: "Passcode Policy",
  skip: "Skip",
  clear: "Clear",
  tpinPolicy: { length: "Must consist of 7 digits.", variety: "Must not contain more than 6 consecutive/repeatitive digits." },
  mpinPolicy: { length: "Must consist of 5 digits.", variety: "Must not contain more than 4 consecutive/repeatitive digits." },
});
