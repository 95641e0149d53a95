import type { DashboardContext } from "@/framework/dashboard-context";
import { viewModel } from "@/framework/screen";
import { resendOTP, resendOTPMobile, resendOTPMobileFirst, voiceOTP } from "./model";

/** The code that the bank has sent for a challenge, and the ways to get another. */
export const codeDelivery = (referenceNo: string, dashboard: DashboardContext) =>
  viewModel({
    /** When the last one went out. */
    sentAt: Date.now(),

    /** While a mobile number is being registered or changed, the dashboard says where a new code has to go. */
    async resend() {
      const { regOTPMobResendFirstScreen, currentMobResend, userData } = dashboard;
      const number = currentMobResend && userData.userProfile?.phoneNumber?.value;
      if (regOTPMobResendFirstScreen) await resendOTPMobileFirst(referenceNo);
      else if (number) await resendOTPMobile(referenceNo, number);
      else await resendOTP(referenceNo);
      this.sentAt = Date.now();
    },
    async call() {
      await voiceOTP(referenceNo);
      this.sentAt = Date.now();
    },
  });
