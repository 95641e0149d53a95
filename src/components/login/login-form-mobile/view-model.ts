import { format } from "@/base-models/formatters";
import { forgetPhoneLogin, readPhoneLogin } from "@/base-models/platform/phone-login";
import { PinPattern } from "@/base-models/plugins/shell";
import { FailedCall } from "@/base-models/request";
import { endLogin } from "@/base-models/session/current-login";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { attemptLogin } from "@/framework/session/login";
import { type LoginQuery, type LoginWidget, signInForm } from "../sign-in/view-model";
import { signInWithToken } from "./phone-sign-in";
import { askForPush } from "./push-question";
import { nls } from "./texts";

const labels: Record<string, string> = nls;

/** The screens for entering a PIN or a pattern. Fingerprints and faces are checked by the phone itself. */
const screens: Record<string, string> = { pin: "pin-login", pattern: "pattern-login" };

/** Errors after which the phone no longer has the user's login. The password is needed then, and another way to log in can be set up. */
const final = ["locked", "fp_changed"];

export type LoginFormMobile = ReturnType<typeof loginFormMobile>;

export const loginFormMobile = (component: ComponentParams<LoginQuery, LoginWidget>) => {
  const form = signInForm(component, { beforeLeaving: askForPush });
  const { back } = form;
  return viewModel({
    form,
    /** The way to log in that this phone's user has set up: "pin", "pattern", "touchid" or "faceid". Empty if there is none. */
    alternateLogin: "",
    /** True if the pattern must not be visible while it's drawn. */
    patternHidden: true,
    /** The screen for the PIN or pattern, while it's shown. */
    screen: "",

    async opened() {
      form.opened();
      const value = await readPhoneLogin();
      this.alternateLogin = value?.split("-")[0] ?? "";
      this.patternHidden = value === "pattern-invisible";
    },
    /** Decides whether the user is asked after the login to set up another way to log in. */
    optForAlternateLogin(wanted: boolean) {
      form.back = wanted ? "homeModule=login&homeComponent=login-options" : back;
    },
    async startAlternateLogin() {
      this.screen = screens[this.alternateLogin] ?? "";
      const failure = !this.screen && (await this.unlock());
      if (failure) form.message = labels[failure] ?? nls.login_error;
    },
    closeAlternateLogin() {
      endLogin();
      this.screen = "";
    },
    /** The label for this way to log in, e.g. "Login with Pin". */
    get way() {
      return format(nls.loginVia, { type: labels[this.alternateLogin] });
    },
    /**
     * Logs in with the PIN or pattern, or without `secret` if the phone checks a fingerprint or face. Returns "invalid", "locked" or
     * another error code if the phone refuses it.
     */
    async unlock(secret?: string): Promise<string | undefined> {
      const unlocked = () => PinPattern.unlock({ secret, title: this.way });
      try {
        const { text } = await attemptLogin("", unlocked, ({ token }) => signInWithToken(token));
        if (text) {
          this.screen = "";
          form.message = text;
          return;
        }
      } catch (error) {
        if (error instanceof FailedCall) return; // the login was cancelled
        const { code } = error as { code: string };
        if (final.includes(code)) {
          this.alternateLogin = "";
          await forgetPhoneLogin();
        }
        return code;
      }
      form.username = (await PinPattern.getOwner()).owner!;
      await form.leave();
    },
  });
};
