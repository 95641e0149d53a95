import { observable } from "mobx";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import { field } from "../fields/field";
import { SwitchField } from "../fields/switch-field";
import { FormSection } from "../forms/form-section";

type System = "ANDROID" | "IOS";

interface Unbinding {
  texts: { header: string; settings: string; androidDevice: string; iOsDevice: string; Note: string };
  getDeviceCount: () => Promise<{ listDTO?: { os: string; count: number }[] }>;
  unregisterDevices: (os: System) => Promise<unknown>;
}

/** What the bank keeps of the user's devices, by their system. It can be withdrawn here, and comes back only on a device itself. */
export const unbindingScreen = ({ texts, getDeviceCount, unregisterDevices }: Unbinding): Screen =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        registered: observable({ ANDROID: false, IOS: false }),
        /** Where there is nothing to withdraw, the switch can't be moved. */
        fixed: observable({ ANDROID: true, IOS: true }),

        async opened() {
          dashboard.headerName = texts.settings;
          const { listDTO = [] } = await getDeviceCount();
          for (const { os, count } of listDTO)
            if (os === "ANDROID" || os === "IOS") {
              this.registered[os] = count > 0;
              this.fixed[os] = count <= 0;
            }
        },
        async change(os: System) {
          if (this.registered[os]) return;
          await unregisterDevices(os);
          this.registered[os] = false; // also if it was moved back meanwhile
          this.fixed[os] = true;
        },
      }),
    (vm) => (
      <FormSection heading={texts.header}>
        <SwitchField
          label={texts.androidDevice}
          disabled={vm.fixed.ANDROID}
          {...field(vm.registered, "ANDROID", () => vm.change("ANDROID"))}
        />
        <SwitchField label={texts.iOsDevice} disabled={vm.fixed.IOS} {...field(vm.registered, "IOS", () => vm.change("IOS"))} />
        <small>{texts.Note}</small>
      </FormSection>
    ),
  );
