/*
 * Takes a watch PIN from its first entry to its enrolment. `proceed` opens the confirmation screen
 * on this same model, and that screen calls `enroll`, which connects to the watch, gives it the
 * PIN and the token, and only then registers it with the bank.
 */
import { shellDevice } from "@/base-models/device";
import { showMessages } from "@/base-models/messages";
import { Wearable } from "@/base-models/plugins/shell";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls as confirmation } from "./confirm-wearable-pin.texts";
import { nls } from "./texts";

export type SetWearablePin = ReturnType<typeof setWearablePin>;

interface Params {
  type: "wearableSetPin" | "wearableResetPin";
  /** The token that the bank issued to this phone. The watch signs in with it, too. */
  JWTToken: string;
}

export const length = 5;

const failures: Record<string, string> = confirmation.error;

export const setWearablePin = ({ params: { type, JWTToken: token }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    type,
    setPin: "",
    confirmPin: "",
    done: false,

    async proceed() {
      // Without this, a confirmation typed earlier would still be there when the user returns with
      // another PIN.
      this.confirmPin = "";
      await dashboard.loadComponent("confirm-wearable-pin", {}, this);
      // The confirmation screen declares no heading of its own.
      dashboard.headerName = nls.common.confirmPin;
    },
    async enroll() {
      try {
        await Wearable.connect();
        await Wearable.enroll({ secret: this.setPin, token });
      } catch (error) {
        // Ends here, so that the bank isn't told of a watch that has no PIN. Codes without a
        // message of their own get the general one.
        return showMessages(null, [failures[(error as { code: string }).code] ?? nls.common.couldntSetupPin]);
      }
      await baseService.add({ url: "mobileClient/wearable", body: { os: shellDevice } });
      this.done = true;
      dashboard.isConfirmScreenVisited = true; // prevents going back to the PIN, which is already set
    },
  });
