import { baseService } from "@/base-models/service-base";
import { fetchPreference } from "@/records/preferences";

const version = "cz/v1";

/** Each of these sends the user a new code for a challenge, which its reference number names. */
export const resendOTP = (referenceNumber: string): Promise<object> =>
  baseService.add({ url: "2fa/{referenceNumber}/resend", repeatable: true }, { referenceNumber });

export const resendOTPMobile = (referenceNumber: string, currentMobNumber: string): Promise<object> =>
  baseService.add(
    { url: "2fa/{referenceNumber}/{currentMobNumber}/resend", repeatable: true, version },
    { referenceNumber, currentMobNumber },
  );

export const resendOTPMobileFirst = (referenceNumber: string): Promise<object> =>
  baseService.add({ url: "2fa/{referenceNumber}/resend", repeatable: true, version }, { referenceNumber });

/** The code is read out on the phone. */
export const voiceOTP = (referenceNumber: string): Promise<object> =>
  baseService.add({ url: "2fa/{referenceNumber}/voiceotp", repeatable: true, version }, { referenceNumber });

/** How the user gets codes: by SMS unless he has chosen another way. */
export const fetchDeliveryMode = async (): Promise<string> => (await fetchPreference({ showMessage: false })).otpDeliveryMode ?? "SMS";
