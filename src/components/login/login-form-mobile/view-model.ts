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

/** The screens that take a PIN or a pattern. A finger or a face the phone looks at by itself. */
const screens: Record<string, string> = { pin: "pin-login", pattern: "pattern-login" };

/** The phone has given up what it kept: only the password signs in, and another way can be set up. */
const final = ["locked", "fp_changed"];

export type LoginFormMobile = ReturnType<typeof loginFormMobile>;

export const loginFormMobile = (component: ComponentParams<LoginQuery, LoginWidget>) => {
  const form = signInForm(component, { beforeLeaving: askForPush });
  const { back } = form;
  return viewModel({
    form,
    /** What this phone's user has set up: "pin", "pattern", "touchid" or "faceid". */
    alternateLogin: "",
    /** The user doesn't want others to see the pattern. */
    patternHidden: true,
    /** The screen for it is shown. */
    screen: "",

    async opened() {
      form.opened();
      const value = await readPhoneLogin();
      this.alternateLogin = value?.split("-")[0] ?? "";
      this.patternHidden = value === "pattern-invisible";
    },
    /** Has an alternate login set up once the user is signed in. */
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
    /** What the button says that leads there. */
    get way() {
      return format(nls.loginVia, { type: labels[this.alternateLogin] });
    },
    /** Signs in with the PIN or pattern. Says "invalid" or "locked" where the phone refuses it. */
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
        if (error instanceof FailedCall) return; // the login has ended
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
