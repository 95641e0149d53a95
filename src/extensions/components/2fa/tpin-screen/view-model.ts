/*
 * Encrypts the typed secret and submits it with the type and number of the challenge.
 */
import { observable } from "mobx";
import { encrypt } from "@/base-models/plugins/encrypt";
import type { AuthViewModel } from "@/base-models/second-factor";
import { type ComponentParams, viewModel } from "@/framework/screen";

export const tpinScreen = ({ rootModel: authentication }: ComponentParams<object, AuthViewModel>) =>
  viewModel({
    authentication,
    typed: observable({ tpin: "" }),

    async completeOTP() {
      const { authType, referenceNo } = authentication.challenge;
      // The result is a list even for a single value, so its first element is taken.
      const [tpin] = await encrypt(this.typed.tpin);
      await authentication.submit2fa({ authType, tpin, referenceNo });
    },
  });
