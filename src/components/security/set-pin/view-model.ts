import { type ComponentParams, viewModel } from "@/framework/screen";
import { enroll, type Opener } from "../security-landing/enrolment";
import { nls } from "./texts";

/** Number of digits of the login PIN. */
export const length = 5;

export const setPin = ({ params: { JWTToken }, rootModel, dashboard }: ComponentParams<{ JWTToken: string }, Opener>) =>
  viewModel({
    setPin: "",

    opened() {
      this.setPin = "";
    },
    proceed() {
      return dashboard.loadComponent("confirm-pin", { setPin: this.setPin, maxlength: length, JWTToken }, this);
    },
    /** Called by the confirmation screen after the PIN has been entered a second time. */
    async enrollUser(token: string, secret: string) {
      const done = await enroll("pin", { dashboard, token, secret, failure: () => nls.couldntSetupPin });
      if (done) await dashboard.loadComponent("set-transaction-passcode", {}, rootModel);
    },
  });
