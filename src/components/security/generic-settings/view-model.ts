import { reading } from "@/base-models/calls/reading";
import { autoSaved } from "@/framework/elements/api/calls/auto-saved";
import { fetchPreference, type Preferences, updatePreference } from "@/records/preferences";

/** Loads the user's preferences. Each setting on the page edits and saves one of their fields. */
export const genericSettings = () => ({
  payload: reading(async () =>
    autoSaved(await fetchPreference(), ({ otpDeliveryMode }, change) =>
      // The bank applies a new delivery method only after a while. Until then it returns the old one, and sending that back would cancel
      // the change.
      updatePreference(() => ({ ...(otpDeliveryMode && { otpDeliveryMode }), ...change })),
    ),
  ),
});

/** The data and functions that the settings page gives to each setting on it. */
export interface SettingsPage {
  payload: Preferences;
  /** Saves the setting's change. */
  preferenceUpdate(): Promise<unknown>;
}
