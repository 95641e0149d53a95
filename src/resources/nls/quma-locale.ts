import { bundle } from "@/resources/bundle";

/** The messages for values that don't fit a field's type. */
export const nls = bundle("quma-locale", {
  NUMBERS: "Please enter only numbers.",
  ONLY_NUMERIC: "Please enter only numeric values",
  ALPHANUMERIC: "Please enter only letters and numbers.",
  ALPHANUMERIC_WITH_SPACE: "Please enter only letters, numbers and spaces.",
  ALPHABETS: "Please enter only letters.",
  CHEQUE_NUMBER: "Please enter a valid cheque number",
  NAME: "Please enter valid name",
  PARTY_ID: "Please enter valid party ID",
  ACCOUNT: "Please enter valid account number",
  CARD_NUMBER: "Invalid Card Number",
  CVV: "Invalid CVV number",
  PIN: "Invalid Pin",
  MOBILE_NO: "Invalid mobile number",
  EMAIL: "Please enter a valid email ID",
  USER_ID: "Invalid User Id",
  AADHAAR_VALIDATE: "Please enter a valid Aadhaar number",
  other: "Please enter a valid value.",
  latin: "Please use English letters only.",
  characters: "Please remove: {characters}",
  length: {
    outside: "Please enter {min} to {max} characters.",
    below: "Please enter at least {min} characters.",
    above: "Please enter at most {max} characters.",
  },
});
