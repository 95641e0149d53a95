import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/** Texts of the questions for customers who can't log in. */
export const nls = bundle("identification", {
  details: {
    iAm: "I am a*",
    retail: "Retail User",
    corpUser: "Corporate User",
    userId: "User Id*",
    dob: "Date of Birth/Date of Incorporation*",
    acntNumber: "Account Number*",
    identification: "Identification",
    pan: "PAN Number",
    passport: "Passport Number",
    aadhaar: "AADHAAR Number",
    debitcard: "Debit Card Number",
  },
  messages: {
    enterUserID: "Enter User Id",
    enterdob: "Enter Date of Birth/Date of Incorporation",
    dobPlaceholder: "(DD/MM/YYYY)",
    enterAccountNumber: "Enter Account Number",
    enterPan: "Enter 10 characters of PAN Number",
    enterAadhaar: "Enter 12 characters of Aadhaar Number",
    enterDebitCard: "Enter 16 characters of Debit Card Number",
  },
  error: {
    missing: "Kindly enter PAN/Passport number or Debit Card number or AADHAAR Number.",
    invalidPan: "Invalid PAN Number",
    invalidPass: "Invalid Passport Number",
    invalidAadhaar: "Invalid Aadhaar Number",
    invalidCard: "Invalid Debit Card Number",
  },
  notes: {
    note: "NOTE:",
    note1: "Corporate customers should enter Date of Incorporation. Retail customers should enter Date of Birth.",
    note2: `Please enter either your PAN/Passport or AADHAAR or Debit Card number with which you have registered in ${bank.name}.`,
  },
});
