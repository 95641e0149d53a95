import { shellDevice } from "@/base-models/device";
import { showMessages } from "@/base-models/messages";
import { getInstance } from "@/base-models/platform";
import { Capacitor, PinPattern, Wearable } from "@/base-models/plugins/shell";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "../security-menu.texts";

const failures: Record<string, string> = nls.errors;

export const securityMenu = ({ dashboard }: ComponentParams) =>
  viewModel({
    /** True if this user's PIN or other login method is set up on this phone. */
    ownsPhone: false,
    /** Fingerprint or face, if the phone can recognise it reliably. Otherwise undefined. */
    body: undefined as "touchID" | "faceID" | undefined,

    async opened() {
      const owner = dashboard.userData.userProfile!.userName;
      (await getInstance()).callBehaviour("showSecuritySettings", owner, async (owns: boolean) => {
        this.body = (await PinPattern.getBody()).method;
        this.ownsPhone = owns;
      });
    },
    get reachesWatch() {
      return !!shellDevice && Capacitor.isPluginAvailable("Wearable");
    },
    /** Connects to the watch first: its PIN can only be reset while it's within reach. */
    async resetWearablePin() {
      try {
        await Wearable.connect();
      } catch (error) {
        return showMessages(null, [failures[(error as { code: string }).code] ?? nls.errors.WATCH_NOT_CONNECTED]);
      }
      await dashboard.loadComponent("security-landing", { type: "wearableResetPin" });
    },
  });
