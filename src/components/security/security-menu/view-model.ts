import { shellDevice } from "@/base-models/device";
import { showMessages } from "@/base-models/messages";
import { getInstance } from "@/base-models/platform";
import { Capacitor, PinPattern, Wearable } from "@/base-models/plugins/shell";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "../security-menu.texts";

const failures: Record<string, string> = nls.errors;

export const securityMenu = ({ dashboard }: ComponentParams) =>
  viewModel({
    /** The phone signs this user in by another way than the password, and nobody else. */
    ownsPhone: false,
    /** The finger or face by which this phone can sign its user in. */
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
    /** Only a watch that is within reach can get another PIN. */
    async resetWearablePin() {
      try {
        await Wearable.connect();
      } catch (error) {
        return showMessages(null, [failures[(error as { code: string }).code] ?? nls.errors.WATCH_NOT_CONNECTED]);
      }
      await dashboard.loadComponent("security-landing", { type: "wearableResetPin" });
    },
  });
