import { reading } from "@/base-models/calls/reading";
import { savedAtOnce } from "@/framework/elements/api/calls/saved-at-once";
import { changeRegistration, fetchRegistration } from "./model";

export const smsAndMissedCallBanking = () => ({
  registration: reading(async () => {
    const { smsBankingEnabled = false, missedCallEnabled = false } = (await fetchRegistration()) ?? {};
    return savedAtOnce({ smsBankingEnabled, missedCallEnabled }, (_, change) => changeRegistration(change));
  }),
});
