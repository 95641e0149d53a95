import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { SwitchField } from "@/framework/elements/api/switch-field";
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
