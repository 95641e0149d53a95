import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const key = "account_snapshot_status";
const landing = { landingModule: "accounts", landingComponent: "account-snapshot" };
const shell = () => import("@/base-models/plugins/shell");

/** Returns true if a watch is connected. If connecting fails, there is none. */
const hasWatch = async () => {
  const { Wearable } = await shell();
  return Wearable.connect().then(
    () => true,
    () => false,
  );
};

const registration = ({ dashboard }: ComponentParams) =>
  viewModel({
    /**
     * True if the user has already enabled the snapshot on this phone. The login for the snapshot is then shown at once. Undefined until
     * the phone has responded.
     */
    enabled: undefined as boolean | undefined,
    /** True while the user is asked if the watch may show the snapshot. */
    asking: false,
    allowSnapshot: false,

    async opened() {
      const { Preferences } = await shell();
      this.enabled = !!(await Preferences.get({ key })).value;
    },
    async enableQuickSnapshot() {
      if (await hasWatch()) this.asking = true;
      else await this.register();
    },
    async register() {
      const { Preferences } = await shell();
      await Preferences.set({ key, value: "PENDING" });
      dashboard.loadComponent("login-page", landing, this);
    },
    answer(allowed: boolean) {
      this.allowSnapshot = allowed;
      return this.register();
    },
    close() {
      this.asking = false;
    },
  });

export default screen(
  registration,
  (vm) => {
    if (vm.enabled === undefined) return null;
    if (vm.enabled) return <Component name="login-page" params={landing} rootModel={vm} />;
    return (
      <PageSection>
        <p>{nls.quickSnapshot}</p>
        <p>{nls.quickSnapshot2}</p>
        <p>{nls.quickSnapshot3}</p>
        <CallButton onClick={vm.enableQuickSnapshot}>{nls.enableQuickSnapshot}</CallButton>
        {vm.asking && (
          <ConfirmDialog
            title={nls.information}
            text={nls.pleaseAllow}
            onYes={() => vm.answer(true)}
            onNo={() => vm.answer(false)}
            onClose={vm.close}
          />
        )}
      </PageSection>
    );
  },
  { heading: nls.header },
);
