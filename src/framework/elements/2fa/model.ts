import { baseService } from "@/base-models/service-base";
import { fetchPreference } from "@/records/preferences";

const version = "cz/v1";

/** Sends the user another code for a challenge. */
export const resendOTP = (referenceNumber: string): Promise<object> =>
  baseService.add({ url: "2fa/{referenceNumber}/resend", repeatable: true }, { referenceNumber });

/** Sends the user another code for a challenge, while their mobile number is being changed. */
export const resendOTPMobile = (referenceNumber: string, currentMobNumber: string): Promise<object> =>
  baseService.add(
    { url: "2fa/{referenceNumber}/{currentMobNumber}/resend", repeatable: true, version },
    { referenceNumber, currentMobNumber },
  );

/** Sends the user another code for a challenge, while a mobile number is being registered. */
export const resendOTPMobileFirst = (referenceNumber: string): Promise<object> =>
  baseService.add({ url: "2fa/{referenceNumber}/resend", repeatable: true, version }, { referenceNumber });

/** Calls the user and reads out a code for a challenge. */
export const voiceOTP = (referenceNumber: string): Promise<object> =>
  baseService.add({ url: "2fa/{referenceNumber}/voiceotp", repeatable: true, version }, { referenceNumber });

/** Reads how the user receives one-time codes: "SMS", "EMAIL" or "BOTH". By default, it's "SMS". */
export const fetchDeliveryMode = async (): Promise<string> => (await fetchPreference({ showMessage: false })).otpDeliveryMode ?? "SMS";
