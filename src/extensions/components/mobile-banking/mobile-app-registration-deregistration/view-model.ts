import { reading } from "@/base-models/calls/reading";
import { shellDevice } from "@/base-models/device";
import type { Answer } from "@/base-models/request";
import {
  deregister,
  fetchRegStatus,
  type RegistrationStatus,
  register,
} from "@/components/mobile-banking/mobile-app-registration-deregistration/model";
import { nls } from "@/components/mobile-banking/mobile-app-registration-deregistration/texts";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { logOutAtBank } from "@/framework/session/sign-out";

/** Returns the next step: to register, to activate the app with its code or, once that's done, to deregister. */
export function stageOf({ activationCode, regFlag, isCodeExpired }: RegistrationStatus = {}): "register" | "activate" | "deregister" {
  if (!activationCode) return "register";
  if (regFlag === "Y") return "deregister";
  return regFlag === "N" && isCodeExpired === "N" ? "activate" : "register";
}

export const mobileAppRegistration = ({ dashboard }: ComponentParams) =>
  viewModel({
    status: reading(fetchRegStatus),

    get registration() {
      return this.status.value?.mobileAppRegistrationDTO;
    },
    get stage() {
      return stageOf(this.registration);
    },
    async register() {
      await this.successHandler(await register());
    },
    async deregister() {
      await this.successHandler(await deregister());
    },
    successHandler(transactionResponse: Answer) {
      if (shellDevice) logOutAtBank().catch(() => {}); // the phone app has to log in again; the screen doesn't wait for the logout
      return dashboard.loadComponent("confirm-screen", { transactionResponse, transactionName: nls.header });
    },
  });
