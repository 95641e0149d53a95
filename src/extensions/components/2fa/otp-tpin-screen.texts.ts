/*
 * Texts shared by the screens for SMS codes and offline codes. `offlineTokenScreen` takes
 * `offlineOtp` and `smsotpTitle` from here even if it asks for no passcode.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("otp-tpin-screen", {
  verificationcode: "Enter One Time Password (OTP)",
  message2:
    "You may click 'Regenerate OTP' button, incase you do not receive the OTP.You should enter the new OTP received if you choose this option.",
  smsotpTitle: "Click here to use SMS OTP",
  verificationcodeTpin: "Enter Transaction Password",
  verificationcodeTpass: "Enter Transaction Passcode",
  correctOTPMsgTpin: "Enter Correct Transaction Password",
  offlineOtp: "Offline OTP",
});
