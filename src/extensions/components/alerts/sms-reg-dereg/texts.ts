/*
 * Texts of the SMS alert screen. Most labels appear both on the form and on the confirmation,
 * while customerId is used just for the confirmation.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("sms-reg-dereg", {
  header: "SMS Alert Registration/De-Registration",
  creditAlert: "SMS Alert on Credits",
  debitAlert: "SMS Alert on Debits",
  casaAccountNo: "Account Number",
  noAccounts: "No accounts available for SMS alerts",
  customerId: "Customer Id",
  mobileNumber: "Mobile Number",
  minAmountDr: "Minimum Debit Amount",
  minAmountCr: "Minimum Credit Amount",
});
