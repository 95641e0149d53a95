/*
 * Keeps the password and the code while the user types, then encrypts both and submits them as the
 * answer to the challenge. The challenge's number is read once, when the model is created, so the
 * delivery and the answer use the same one.
 */
import { observable } from "mobx";
import { encrypt } from "@/base-models/plugins/encrypt";
import type { AuthViewModel } from "@/base-models/second-factor";
import { codeDelivery } from "@/framework/elements/2fa/code-delivery";
import { showComponentValidationErrors, ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";

export const otpTpinScreen = ({ rootModel: authentication, dashboard }: ComponentParams<object, AuthViewModel>) => {
  const { referenceNo } = authentication.challenge;
  return viewModel({
    authentication,
    typed: observable({ tpin: "", otp: "" }),
    /** Validates the field of the code, after the form has validated the passcode. */
    code: new ValidationTracker(),
    delivery: codeDelivery(referenceNo, dashboard),

    async completeOTP() {
      // An invalid code ends the submission here, before anything is encrypted or sent.
      if (!showComponentValidationErrors(this.code)) return;
      dashboard.otpEntered = true;
      // The results are taken by position, so both lists must keep the same order: password first,
      // then code.
      const [tpin, otp] = await encrypt([this.typed.tpin, this.typed.otp]);
      await authentication.submit2fa({ authType: "OTP_TPIN", otp, tpin, referenceNo });
    },
  });
};
