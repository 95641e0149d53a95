import { observable } from "mobx";
import type { AuthViewModel } from "@/base-models/second-factor";
import { baseService } from "@/base-models/service-base";
import { codeDelivery } from "@/framework/elements/2fa/code-delivery";
import { showComponentValidationErrors, ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";

/** Makes the bank send a code by SMS, instead of one from the user's token. */
const sendOnlineOTP = (referenceNumber: string): Promise<{ status: { referenceNumber: string } }> =>
  baseService.add({ url: "2fa/{referenceNumber}/enableonlineotp", repeatable: true, version: "cz/v1" }, { referenceNumber });

export const offlineCode =
  (passcode: boolean) =>
  ({ rootModel: authentication, dashboard }: ComponentParams<object, AuthViewModel>) => {
    const { authType, referenceNo } = authentication.challenge;
    return viewModel({
      authentication,
      typed: observable({ tpin: "", tokenNumber: "", offlineOTP: "", otp: "" }),
      /** Validates the fields of the code. If the form also asks for the passcode, that's validated first. */
      code: new ValidationTracker(),
      /** Sends the user another code. Null until the user has requested one by SMS. */
      delivery: null as ReturnType<typeof codeDelivery> | null,
      /** How many times the user has requested a code by SMS. */
      asked: 0,
      /** True if the user enters a code from an SMS instead of one from the token. */
      online: false,

      async OnlineOTP() {
        this.asked++;
        this.delivery = codeDelivery(referenceNo, dashboard); // the wait before the next code starts even if this request fails
        const { status } = await sendOnlineOTP(referenceNo);
        dashboard.refenableotp = status.referenceNumber;
        this.online = true;
      },
      async completeOTP() {
        if (!showComponentValidationErrors(this.code)) return;
        const { tpin, tokenNumber, offlineOTP, otp } = this.typed;
        if (this.online) dashboard.refenableotp = "";
        const code = this.online ? { otp } : { offlineOTP, tokenNumber };
        await authentication.submit2fa({ authType, ...code, ...(passcode && { tpin }), referenceNo });
      },
    });
  };
