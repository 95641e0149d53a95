import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/** The texts of the dashboard's notices. */
export const nls = bundle("dashboard-notices", {
  loanModal: {
    heading: "Schedule a call",
    message: "Now you can Schedule a call for banking services",
    step1: "Provide Details",
    step2: "Schedule a call back",
    step3: "Get Personalized Assistance on banking services",
    continue: "Proceed",
  },
  redirectModal: {
    heading: "Confirm",
    continue: "Proceed",
    Doorstep_Banking_with_Integra:
      "This page will redirect you to Doorstep Banking with Integra. Please ensure your popup blocker is turned off.",
    Doorstep_Banking_with_Atyati:
      "This page will redirect you to Doorstep Banking with Atyati. Please ensure your popup blocker is turned off",
    "visa-master-si": "You will be redirected to another website. Do you wish to continue?",
    "gold-bonds": "You will now redirect to the merchant site and your internet banking session will be logged out.",
  },
  verifyEmailModal: {
    heading: "Verify Email",
    updateHeading: "Update and Verify Email",
    continue: "Proceed",
    skip: "Skip for Later",
    dearCustomer: "Dear Customer,",
    message: `YOUR EMAIL ID IS NOT UPDATED AND VERIFIED WITH ${bank.name.toUpperCase()}.`,
    emailNotExist:
      "Please register or verify your email address. Until then, your transactions are limited to {firstDayLimit} a day in total.",
    verifyDisclaimer:
      "Until your email address is verified, and for 24 hours after you update or verify it, your transactions are limited to {firstDayLimit} a day in total.",
    updateDisclaimer: "For 24 hours after the update, your transactions are limited to {firstDayLimit} a day in total.",
  },
  alert: "Alert",
  passwordWarningMessage: "Your login password is about to expire in {pwdExpiryWarningDays} days, please change your login password.",
  txnPwdWarningMessage:
    "Your Transaction password is about to expire in {txnPwdExpiryWarningDays} days. Please change your password under Menu -> Profile and User Settings -> Change Transaction Password.",
  txnPwdExpired2:
    "Your Transaction password has expired/not been generated. Please change your password under Menu -> Profile and User Settings -> Change Transaction Password.",
  reKYCDueDetail: {
    heading: "Update KYC",
    continue: "Proceed",
    message: "ReKYC is due. Please click Continue if you want to update your KYC.",
  },
  systemConfigPending: "You cannot do any transaction since System Configuration is not set yet.",
  setUp: "System Configuration",
  changePassword: "Change Password.",
  changePasswordTitle: "Click to Change Password",
  ok: "OK",
});
