/*
 * Shows a switch that works directly on the payload of the surrounding settings page and has no
 * state of its own. A payload without the setting counts as on, as only `false` turns it off.
 */
import type { SettingsPage } from "@/components/security/generic-settings/view-model";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

/** The setting that turns questions for feedback after transactions on or off. */
export default screen(
  ({ rootModel }: ComponentParams<object, SettingsPage>) => rootModel,
  ({ payload, preferenceUpdate }) => (
    <FormSection>
      <SwitchField
        label={nls.feedbackPreferences}
        name="feedbackEnabled"
        value={() => payload.feedbackEnabled !== false}
        onChange={(asked) => {
          // This must come first, as `preferenceUpdate` isn't given the new value.
          payload.feedbackEnabled = asked;
          preferenceUpdate();
        }}
      />
      <small>{nls.Note}</small>
    </FormSection>
  ),
);
