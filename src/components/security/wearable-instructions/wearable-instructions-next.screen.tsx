/*
 * Tells the user where to keep the watch, connects to it, and then opens `security-landing` with
 * the type for setting a watch PIN. If the connection fails, the reason is shown and the page
 * stays open, so the user can try again.
 */
import { shellDevice } from "@/base-models/device";
import { showMessages } from "@/base-models/messages";
import { Wearable } from "@/base-models/plugins/shell";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "./wearable-instructions-next.texts";

/**
 * Any value other than `IOS` gets the Android wording.
 */
const texts = nls[shellDevice === "IOS" ? "IOS" : "ANDROID"];
const failures: Record<string, string> = nls.error;

/** Connects to the watch before the user sets its PIN. */
export default screen(
  ({ dashboard }: ComponentParams) => ({
    async goToWearableSetPinviaSecuritySettings() {
      try {
        await Wearable.connect();
      } catch (error) {
        // A code without a message of its own is reported as no watch being connected.
        return showMessages(null, [failures[(error as { code: string }).code] ?? nls.error.WATCH_NOT_CONNECTED]);
      }
      await dashboard.loadComponent("security-landing", { type: "wearableSetPin" }, this);
    },
  }),
  (vm) => (
    <>
      <PageSection>{texts.connect}</PageSection>
      <CallButton mt="lg" size="md" onClick={() => vm.goToWearableSetPinviaSecuritySettings()}>
        {generic.common.proceed}
      </CallButton>
    </>
  ),
  { heading: nls.header },
);
