/*
 * Supplies the labels and messages for registering and deregistering the offline password app.
 * `confirmMsg` is the help for the choice, `custIdMessage` and `confirmMsg1` follow a
 * registration, and `deregConfirmMessage` follows a deregistration. The bank's name is inserted
 * once, when the module is loaded.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("register-deregister", {
  labelreg: "Register/De-Register Offline OTP",
  reviewMessageParty: "You initiated a request for Offline OTP Register/Deregister. Please review details before you confirm!",
  accountActivationCode: "Account Activation Code",
  accountExpireDate: "Account Expiry Date",
  Register: "Registration",
  Deregister: "De-Registration",
  confirm: "Confirm",
  select: "Select Value",
  headerName: "Offline OTP",
  token: "Token Number",
  custIdMessage: "Kindly enter your Registration Id in Brimora Offline OTP App for Registration.",
  deregConfirmMessage: "You have successfully De-Register from Offline OTP",
  customerId: "Registration ID",
  confirmMsg: `Kindly download the ${bank.name} Offline OTP APP in your smart phone and activate with the alpha numeric Token Number sent by Offline OTP Application server.`,
  confirmMsg1: "Disclaimer: Your Registration Id can be different than your Login Id/User Id.",
});
