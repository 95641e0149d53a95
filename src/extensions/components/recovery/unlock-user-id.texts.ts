/*
 * Holds the texts of both steps of unlocking or activating a user ID. Several come in pairs, such
 * as `successful` and `successfulActivated`, and `modes.ts` picks one of each pair, so the screens
 * need not test the mode. Texts without a partner, such as `confirmmobilenumber`, serve both
 * modes, so their wording has to fit either.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("unlock-user-id", {
  buttons: {
    confirmButton: "Confirm",
    unlock: "Unlock User",
    actUser: "Activate User",
  },
  messages: {
    enterDetails: "To unlock your Internet Banking Login User ID, please enter the details.",
    enterDetailsActivate: "To activate your Internet Banking Login User ID, please enter the details.",
    confirmmobilenumber: "Kindly check your mobile number and click on confirm button to get OTP on your mobile.",
    regenerate: "If you have not received the OTP, please click on Regenerate OTP link.",
    contactBranch: "Please contact your branch to check and get your Mobile number modified, if incorrect.",
    successful: "Your User ID is unlocked. Kindly login using the below link.",
    successfulActivated: "Your User ID is Activated. Kindly login using the below link.",
    clickHere: "Click here to go to Login Page.",
  },
  details: {
    mobileNumber: "Mobile Number",
  },
  header: {
    success: "Successful",
    unlockUserIdUnlock: "Unlock User Id",
    unlockUserIdActivate: "Activate User Id",
  },
});
