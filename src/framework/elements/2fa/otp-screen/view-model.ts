/*
 * Holds the typed code and submits it, encrypted, as the answer to the challenge. The reference
 * number is read once, on creation, so that resending and submitting refer to the same challenge.
 */
import { observable } from "mobx";
import { encrypt } from "@/base-models/plugins/encrypt";
import type { AuthViewModel } from "@/base-models/second-factor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { codeDelivery } from "../code-delivery";

export const otpScreen = ({ rootModel: authentication, dashboard }: ComponentParams<object, AuthViewModel>) => {
  const { referenceNo } = authentication.challenge;
  return viewModel({
    authentication,
    typed: observable({ otp: "" }),
    delivery: codeDelivery(referenceNo, dashboard),

    async completeOTP() {
      // `encrypt` resolves to a list. If it rejects, nothing is submitted.
      const [otp] = await encrypt(this.typed.otp);
      await authentication.submit2fa({ otp, referenceNo });
    },
  });
};
