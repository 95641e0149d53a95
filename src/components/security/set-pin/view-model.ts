import { type ComponentParams, viewModel } from "@/framework/screen";
import { enroll, type Opener } from "../security-landing/enrolment";
import { nls } from "./texts";

/** The digits of the passcode that signs in. */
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
    /** The confirmation calls this with the PIN, once that was typed a second time. */
    async enrollUser(token: string, secret: string) {
      const done = await enroll("pin", { dashboard, token, secret, failure: () => nls.couldntSetupPin });
      if (done) await dashboard.loadComponent("set-transaction-passcode", {}, rootModel);
    },
  });
