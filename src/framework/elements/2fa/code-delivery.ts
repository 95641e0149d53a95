import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { DashboardContext } from "@/framework/dashboard-context";
import { viewModel } from "@/framework/screen";
import { fetchOwnContacts } from "@/records/parties";
import { bundle } from "@/resources/bundle";
import { nls } from "@/resources/nls/otp-screen";
import { fetchDeliveryMode, resendOTP, resendOTPMobile, resendOTPMobileFirst, voiceOTP } from "./model";

const messages: Record<string, string> = {
  SMS: nls.message,
  ...bundle("code-delivery", {
    EMAIL: "OTP has been sent to your registered email address. Please enter that OTP below to complete the process.",
    BOTH: "OTP has been sent to your registered mobile number and email address. Please enter that OTP below to complete the process.",
  }),
};

/** Returns a view model that says where a challenge's code was sent, and requests another code. */
export function codeDelivery(referenceNo: string, dashboard: DashboardContext) {
  const delivery = viewModel({
    /** The time when the last code was sent, in ms since 1970. */
    sentAt: Date.now(),
    /** Says where the code was sent. Until the user's preference is known, it names both the mobile number and the e-mail address. */
    message: nls.sentEitherWay,

    /**
     * Requests another code. While a mobile number is being registered or changed, the dashboard has a flag for it, and the bank has a
     * separate call. If the number to be changed is unknown, the usual call is used.
     */
    async resend() {
      const { regOTPMobResendFirstScreen, currentMobResend } = dashboard;
      const number = currentMobResend && (await unlessFailed(fetchOwnContacts))?.mobile;
      if (regOTPMobResendFirstScreen) await resendOTPMobileFirst(referenceNo);
      else if (number) await resendOTPMobile(referenceNo, number);
      else await resendOTP(referenceNo);
      this.sentAt = Date.now();
    },
    async call() {
      await voiceOTP(referenceNo);
      this.sentAt = Date.now();
    },
    async locate() {
      const mode = await unlessFailed(fetchDeliveryMode);
      this.message = messages[mode ?? ""] ?? nls.sentEitherWay;
    },
  });
  if (dashboard.userData.userProfile) delivery.locate(); // during login, the user's preferences can't be read yet
  return delivery;
}
