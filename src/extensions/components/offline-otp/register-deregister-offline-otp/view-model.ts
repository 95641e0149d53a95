/*
 * Keeps the state of the offline password form as a MobX observable. `opened` reads the
 * registration and switches the choice to deregistration if there is an activation code, `review`
 * hands the choice and the model itself to the review component, and `confirm` sends the choice to
 * the resource that fits it.
 */
import { observable } from "mobx";
import { nls } from "@/extensions/resources/nls/register-deregister";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { ComponentParams } from "@/framework/screen";

export const choices = [
  { value: "Register", label: nls.Register },
  { value: "Deregister", label: nls.Deregister },
] as const;
type Choice = (typeof choices)[number]["value"];

/** With what the customer makes the app show codes. */
export interface Registration {
  referenceNumber?: string;
  accountActivationCode?: string;
  accountExpireDate?: string;
  customerId?: string;
}

/**
 * `read` is called without a request, so `data` stays undefined instead of becoming a JSON text.
 */
const send = (resource: "register" | "deRegister" | "read", request?: object): Promise<Answer<Registration>> =>
  baseService.add({ url: `offlineotp/${resource}`, version: "cz/v1", data: request && JSON.stringify(request) });

export type OfflineOtp = ReturnType<typeof offlineOtp>;

export interface OfflineRequest {
  regderegvalue: Choice;
}

/**
 * `autoBind` lets the methods be passed on as bare callbacks, which would otherwise lose `this`.
 */
export const offlineOtp = ({ dashboard }: ComponentParams) =>
  observable(
    {
      regderegvalue: "Register" as Choice,

      async opened() {
        dashboard.headerName = nls.headerName;
        const { accountActivationCode } = await send("read");
        if (accountActivationCode) this.regderegvalue = "Deregister"; // it is all that is left to ask for
      },
      review() {
        const data: OfflineRequest = { regderegvalue: this.regderegvalue };
        dashboard.loadComponent("review-register-deregister-offline-otp", { data }, this);
      },
      confirm() {
        const { regderegvalue } = this;
        return send(regderegvalue === "Register" ? "register" : "deRegister", { regderegvalue });
      },
    },
    {},
    { autoBind: true },
  );
