/*
 * Holds the wording for choosing a delivery mode, reviewing the change or deletion, and confirming
 * it.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholders in pendingFrom must keep the names mode and from, because describe fills them
 * by these names. The test finds buttons, options, the heading in otpconfirm and parts of
 * sameError and pendingFrom by their English wording, so rewording those means changing the test
 * too.
 */
export const nls = bundle("otprequestmode", {
  otpdelev: "OTP DeliveryMode-Verify",
  otpcancelmode: "OTP DeliveryMode Cancellation-Verify",
  otpconfirm: "OTP delivery Mode-Confirm",
  otpmode: {
    submit: "Submit",
    default: "Default delivery mode",
    current: "Current delivery mode",
    sms: "SMS",
    delete: "Delete",
    newmode: "New delivery mode",
    pending: "Changes to",
    pendingFrom: "{mode}, from {from} on",
    old: "Old Delivery Mode",
    both: "Both",
    email: "Email",
    otp: "OTP Delivery Mode",
    selected: "Selected New Delivery Mode",
    instructionhead: "Instructions to delivery mode:",
    instruction1: "1.OTP will be delivered as per the selected delivery mode.",
    instruction2: "2.Delivery Mode will be updated after a cooling period of 24 hours from the time of registration/modification.",
    instruction3: "3.Choosing Email as Delivery Mode is not recommended.Customer is solely responsible for security of Email.",
    instruction4: "4.Please contact Branch for updation of Email ID/Mobile Number.",
    sameError: "New Delivery Mode is same as Current Mode. Please select a different mode.",
  },
  dialogMsg: "Are you sure you want to delete the current otp mode?",
});
