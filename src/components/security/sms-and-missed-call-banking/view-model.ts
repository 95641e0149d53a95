import { reading } from "@/base-models/calls/reading";
import { savedAtOnce } from "@/framework/elements/api/calls/saved-at-once";
import { smsbankingpinRegistration, smsbankingpinRegistrationRead } from "./model";

export const smsAndMissedCallBanking = () => ({
  registration: reading(async () => {
    const { smsBankingEnabled = false, missedCallEnabled = false } = (await smsbankingpinRegistrationRead()) ?? {};
    return savedAtOnce({ smsBankingEnabled, missedCallEnabled }, (_, change) => smsbankingpinRegistration(change));
  }),
});
