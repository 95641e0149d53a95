/*
 * Holds the wording of both email screens in one bundle. The update screen and the code form read
 * the top level, while the verify screen takes its header and messages from the nested verify
 * group and shares emailId and continue with the rest. Both levels have an otpMessage, for the
 * entered and the registered address.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("update-email", {
  registerHeader: "Email ID Update",
  emailId: "Email ID:",
  newEmail: "New Email:",
  addNewEMail: "Add New Email Id",
  add: "Add",
  update: "Update",
  continue: "Continue",
  confirm: "Confirm",
  otpMessage: "OTP has been sent to the entered Email ID.",
  enterOTP: "Enter OTP:",
  sameEmailIdError: "Entered Email Id is same as the current Email Id",
  updateConfirm: "Your email id is updated and verified successfully. Your normal transaction limit will be applicable after 24 hours.",
  verify: {
    header: "Email ID Verify",
    otpMessage: "OTP has been sent to the registered Email ID.",
    alreadyVerified: "Email ID is already verified.",
    emailIdNotExist: "Your Email is not updated, please update using EMail update option.",
    verifyConfirm: "Your Email id is verified successfully. Your normal transaction limit will be applicable after 24 hours.",
  },
});
