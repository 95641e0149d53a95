import { reading } from "@/base-models/calls/reading";
import { autoSaved } from "@/framework/elements/api/calls/auto-saved";
import { fetchPreference, type Preferences, updatePreference } from "@/records/preferences";

/** Holds the record that the settings on the page change, one field each. */
export const genericSettings = () => ({
  payload: reading(async () =>
    autoSaved(await fetchPreference(), ({ otpDeliveryMode }, change) =>
      // Codes go elsewhere only after a while: until then the bank tells the old way, and that would take the wish back.
      updatePreference(() => ({ ...(otpDeliveryMode && { otpDeliveryMode }), ...change })),
    ),
  ),
});

/** What a setting gets of the page that holds it. */
export interface SettingsPage {
  payload: Preferences;
  /** Saves what the setting has changed. */
  preferenceUpdate(): Promise<unknown>;
}
