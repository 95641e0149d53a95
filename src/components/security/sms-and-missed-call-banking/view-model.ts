/*
 * Reads the registration for the two switches and saves each change.
 */
import { reading } from "@/base-models/calls/reading";
import { autoSaved } from "@/framework/elements/api/calls/auto-saved";
import { changeRegistration, fetchRegistration } from "./model";

export const smsAndMissedCallBanking = () => ({
  registration: reading(async () => {
    // Without a registration, or without one of these values, the switch is off.
    const { smsBankingEnabled = false, missedCallEnabled = false } = (await fetchRegistration()) ?? {};
    return autoSaved({ smsBankingEnabled, missedCallEnabled }, (_, change) => changeRegistration(change));
  }),
});
