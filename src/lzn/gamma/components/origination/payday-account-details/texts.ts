/*
 * Holds the wording of the payday account step: labels, help on finding the numbers on a check,
 * and messages. The screen shows the same message for a missing and for a malformed routing
 * number, account number or bank name, so each of these has to fit both cases.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payday-account-details", {
  needAccountDetails: "We need your checking account details",
  routingNumber: "Routing Number",
  accountNumber: "Account Number",
  reenterAccountNumber: "Re-enter Account Number",
  bankName: "Bank Name",
  accountType: "Account Type",
  findDetails: "Where Do I Find These Details?",
  yourAccountInformation: "Your Account Information",
  inCheckbook: "Your account information will be available in the checkbook provided to you by your bank.",
  onEveryCheck: "Your routing number and account number appear on every check leaf like this",
  check: "A check: at the bottom the routing number, then the account number",
  messages: {
    routingNumber: "Please enter a valid routing number",
    accountNumber: "Please enter a valid account number",
    reenterAccountNumber: "Please re-enter your account number",
    accountNumberMatch: "Account numbers do not match. Please try again.",
    bankName: "Please enter a valid bank name",
  },
});
