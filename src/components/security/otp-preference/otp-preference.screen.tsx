/*
 * Shows the choice of delivery method as radio buttons. It loads nothing itself: the preferences
 * and the save function come from the settings page through rootModel, and field ties both to
 * otpDeliveryMode.
 */
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import type { SettingsPage } from "../generic-settings/view-model";
import { nls } from "./texts";

/**
 * The values are what the bank stores in otpDeliveryMode, so only the labels may be reworded.
 */
export const methods = [
  { value: "SMS", label: nls.sms },
  { value: "EMAIL", label: nls.email },
  { value: "BOTH", label: nls.both },
] as const;

/** The user's delivery method for one-time passwords. */
export default screen(
  ({ rootModel }: ComponentParams<object, SettingsPage>) => rootModel,
  ({ payload, preferenceUpdate }) => (
    <FormSection heading={nls.heading.preferredDeliveryModeforOTP}>
      <RadioField label={nls.dispatchMethod} options={methods} {...field(payload, "otpDeliveryMode", preferenceUpdate)} />
      <small>{nls.note}</small>
    </FormSection>
  ),
);
