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

/** The code that the bank has sent for a challenge, and the ways to get another. */
export function codeDelivery(referenceNo: string, dashboard: DashboardContext) {
  const delivery = viewModel({
    /** When the last one went out. */
    sentAt: Date.now(),
    /** Where the user finds it, as far as that is known. */
    message: nls.sentEitherWay,

    /** While a mobile number is being registered or changed, the dashboard says where a new code has to go. */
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
  if (dashboard.userData.userProfile) delivery.locate(); // whoever is still signing in has no preferences to read
  return delivery;
}
