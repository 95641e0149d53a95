import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import type { SettingsPage } from "../generic-settings/view-model";
import { nls } from "./texts";

/** Turns live help on or off. */
export default screen(
  ({ rootModel }: ComponentParams<object, SettingsPage>) => rootModel,
  ({ payload, preferenceUpdate }) => (
    <FormSection>
      <SwitchField label={nls.veltraneLivePreferences} {...field(payload, "liveExpEnabled", preferenceUpdate)} />
      <small>{nls.Note}</small>
    </FormSection>
  ),
);
