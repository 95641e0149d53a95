import { reading } from "@/base-models/calls/reading";
import { type Screen, screen } from "@/framework/screen";
import { autoSaved } from "../calls/auto-saved";
import { Loaded } from "../calls/loaded";
import { field } from "../fields/field";
import { SwitchField } from "../fields/switch-field";
import { FormSection } from "../forms/form-section";

type System = "ANDROID" | "IOS";

interface Unbinding {
  texts: { header: string; settings: string; androidDevice: string; iOsDevice: string; Note: string };
  getDeviceCount: () => Promise<{ listDTO?: { os: string; count: number }[] }>;
  unregisterDevices: (os: System) => Promise<unknown>;
}

/**
 * A screen that shows on which operating systems the user has registered devices. The registration can be withdrawn here, but only be
 * repeated on the device itself.
 */
export const unbindingScreen = ({ texts, getDeviceCount, unregisterDevices }: Unbinding): Screen =>
  screen(
    () => ({
      registered: reading(async () => {
        const { listDTO = [] } = await getDeviceCount();
        const has = (system: System) => listDTO.some(({ os, count }) => os === system && count > 0);
        return autoSaved({ ANDROID: has("ANDROID"), IOS: has("IOS") }, async (_, withdrawn) => {
          for (const os of Object.keys(withdrawn) as System[]) await unregisterDevices(os);
        });
      }),
    }),
    ({ registered }) => (
      <Loaded reading={registered}>
        {({ record, save }) => (
          <FormSection heading={texts.header}>
            {/* If no device is registered, the switch can't be changed. */}
            <SwitchField label={texts.androidDevice} disabled={!record.ANDROID} {...field(record, "ANDROID", save)} />
            <SwitchField label={texts.iOsDevice} disabled={!record.IOS} {...field(record, "IOS", save)} />
            <small>{texts.Note}</small>
          </FormSection>
        )}
      </Loaded>
    ),
    { heading: texts.settings, reads: "registered" },
  );
