/*
 * Collects the identification and starts the unlocking or activation, then hands this whole view
 * model to the next screen.
 */
import { observable } from "mobx";
import { captcha } from "@/framework/elements/api/access/captcha";
import { openVisitorSession } from "@/framework/elements/api/access/visitor";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { newIdentification, sealed } from "../identification/identification";
import { type Started, startUnlocking } from "./model";
import { modeOf } from "./modes";

export type UnlockUserId = ReturnType<typeof unlockUserId>;

export const unlockUserId = ({ params, dashboard }: ComponentParams<{ mode?: string }>) =>
  viewModel({
    mode: modeOf(params.mode),
    identification: observable(newIdentification()),
    captcha: captcha(),
    started: null as Started | null,

    async verify() {
      const started = await this.captcha.guard(async () => {
        await openVisitorSession();
        return startUnlocking(await sealed(this.identification), this.mode);
      });
      // Without a registration there is nothing to confirm, so the user stays on this form.
      if (!started) return;
      // Must come before the next screen is loaded, because that screen reads
      // `started.mobileNumber` while its view model is being built.
      this.started = started;
      dashboard.loadComponent("unlock-user-id-verify", {}, this);
    },
  });
