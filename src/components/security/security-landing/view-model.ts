import { registerDevice } from "@/base-models/platform/phone-registration";
import { FailedCall } from "@/base-models/request";
import { ValidationTracker } from "@/framework/elements/api/fields/validation-tracker";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { enroll, type LoginMethod, type Opener } from "./enrolment";
import { verifyUser } from "./model";
import { nls } from "./texts";

type Type = LoginMethod | "wearableSetPin" | "wearableResetPin";

/** The screen on which the secret is chosen. Fingerprint and face need none, as the phone checks them itself. */
const screens: Partial<Record<LoginMethod, "set-pin" | "set-pattern">> = {
  pin: "set-pin",
  pattern: "set-pattern",
};

const failures: Record<string, string> = nls.errors;

/** Asks for the user's password, and for permission to register this phone, before a login method or a watch's PIN is set up. */
export const securityLanding = ({ params: { type }, rootModel, dashboard }: ComponentParams<{ type: Type }, Opener>) =>
  viewModel({
    password: "",
    fields: new ValidationTracker(),
    message: "",
    /** True while the user is asked whether the bank may store this phone's ID. */
    asking: false,

    closed() {
      this.password = "";
    },
    async verify() {
      this.message = "";
      try {
        await verifyUser(this.password);
        this.asking = true;
      } catch (error) {
        if (!(error instanceof FailedCall)) throw error;
        this.message = error.status === 401 || error.status === 400 ? nls.invalidCredentials : nls.login_error;
      }
      this.fields.clear();
    },
    async allow() {
      this.asking = false;
      const { JWTToken } = await registerDevice();
      if (type === "wearableSetPin" || type === "wearableResetPin")
        return dashboard.loadComponent("set-wearable-pin", { type, JWTToken }, rootModel);
      const screen = screens[type];
      if (screen) return dashboard.loadComponent(screen, { JWTToken }, rootModel);
      const method = type;
      const failure = (code: string) => failures[code] ?? nls.login_error;
      if (await enroll(method, { dashboard, token: JWTToken, failure }))
        await dashboard.loadComponent("login-method-ready", { method }, rootModel);
    },
    deny() {
      this.asking = false;
      dashboard.hideDetails();
    },
  });
