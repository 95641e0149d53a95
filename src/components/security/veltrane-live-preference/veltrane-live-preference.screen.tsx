import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/veltrane-live-preference";
import type { SettingsPage } from "../generic-settings/view-model";

/** Whether live help is offered. */
export default screen(
  ({ rootModel }: ComponentParams<object, SettingsPage>) => rootModel,
  ({ payload, preferenceUpdate }) => (
    <FormSection>
      <SwitchField label={nls.veltraneLivePreferences} {...field(payload, "liveExpEnabled", () => preferenceUpdate(payload))} />
      <small>{nls.Note}</small>
    </FormSection>
  ),
);
