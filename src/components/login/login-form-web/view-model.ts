/*
 * Keeps the state of a login in two steps: user id, password and any captcha first, then the code
 * if the bank has sent one. Requests pass through run, which turns the outcome into the next
 * state: leave the page, ask for the code, or show a message. A challenge that isn't null marks
 * the second step and supplies the reference number for submitting the code or requesting another.
 */
import { observable, observableRef } from "mobx";
import { nls } from "@/extensions/resources/nls/login-form";
import { switchPage } from "@/framework/base-models/page";
import type { ComponentParams } from "@/framework/screen";
import type { Captcha } from "./captcha";
import { type Outcome, sendCodeAgain, signIn, signInWithCode, type UserType } from "./sign-in";

/** What the login widget hands to the form of the device. */
export interface LoginState {
  username: string;
  digisignFlag: boolean;
  landingModule: string;
  userType?: UserType;
  captchaFirst?: boolean;
}

const { validationMsgs } = nls.loginForm;

/** Reasons for which an access manager sends the user back to this page. */
const returned: Record<string, string> = { "TLV-10": validationMsgs.errrorTLV10, "TLV-5": validationMsgs.errrorTLV5 };

export const loginFormWeb = ({ rootModel, dashboard }: ComponentParams<object, LoginState>) => {
  const query = new URLSearchParams(location.search);
  const back = query.get("redirect_url") ?? "";
  const reason = query.get("p_error_code");
  // Either sign is enough: the module in the address, or a redirect_url that decodes to something
  // like module=epi-transaction&epiRefId=77.
  const epiLogin = query.get("module") === "epi-transaction" || back.includes("epiRefId");
  if (epiLogin) dashboard.isEpiModule = true;

  return observable(
    {
      username: rootModel.username ?? "",
      usernameLocked: rootModel.digisignFlag ?? false,
      password: "",
      message: reason ? (returned[reason] ?? validationMsgs.invalidCredentials) : "",
      missing: { username: "", password: "", captcha: "" },
      captcha: null as Captcha | null,
      captchaText: "",
      /** Set while the bank waits for the code that it has sent. */
      challenge: null as { referenceNo: string; attemptsLeft: number } | null,
      code: "",
      busy: false,

      opened() {
        if (rootModel.captchaFirst) this.renewCaptcha();
      },
      async renewCaptcha() {
        const { newCaptcha } = await import("./captcha");
        this.captchaText = "";
        this.captcha = await newCaptcha().catch(() => null);
      },
      submit() {
        // The checks all run before the exit below, so that the user sees every gap at once.
        // Captcha text counts as missing only while there is a captcha.
        this.missing = {
          username: this.username.trim() ? "" : nls.userIdRequired,
          password: this.password ? "" : nls.passwordRequired,
          captcha: !this.captcha || this.captchaText ? "" : nls.loginForm.labels.imageCaptcha,
        };
        if (Object.values(this.missing).some(Boolean)) return;
        const captcha = this.captcha ? `${this.captcha.idTuring}:${this.captchaText}` : "";
        // captcha has to follow the spread: this also has a captcha property, which holds an
        // object, and the joined string must replace it.
        return this.run(signIn({ ...this, captcha, epiLogin: epiLogin ? "Y" : "N", userType: rootModel.userType }));
      },
      submitCode() {
        if (this.challenge && this.code)
          return this.run(signInWithCode(this.username, this.code, this.challenge.referenceNo, rootModel.userType));
      },
      sendCodeAgain() {
        // Inside the method this name still means the imported function, so nothing recurses. An
        // answer of kind code replaces challenge, and with it the reference number.
        if (this.challenge) return this.run(sendCodeAgain(this.username, this.challenge.referenceNo, rootModel.userType));
      },
      /** Back to the user id and password. */
      startAgain() {
        this.challenge = null;
        this.password = "";
        this.code = "";
        this.message = "";
      },
      async run(call: Promise<Outcome>) {
        this.busy = true;
        this.message = "";
        // A lost connection becomes a refusal with an empty code. That matches no entry of
        // returned, so the connectivity text is shown and an open challenge stays open.
        const outcome = await call.catch((): Outcome => ({ kind: "refused", code: "", text: nls.errors.NO_CONNECTIVITY }));
        this.code = "";
        if (outcome.kind === "done") {
          this.password = "";
          return enter(back, rootModel.landingModule);
        }
        this.busy = false;
        if (outcome.kind === "code") {
          this.password = "";
          this.challenge = outcome;
          return;
        }
        this.message = returned[outcome.code] ?? (outcome.text || validationMsgs.invalidCredentials);
        if (this.challenge && !returned[outcome.code]) return; // the code can be tried again
        this.startAgain();
        // Set a second time because startAgain has just emptied it.
        this.message = returned[outcome.code] ?? (outcome.text || validationMsgs.invalidCredentials);
        // Who has failed once shows that no program is trying.
        await this.renewCaptcha();
      },
    },
    { captcha: observableRef, challenge: observableRef, missing: observableRef },
    { autoBind: true },
  );
};

/** On to the signed-in page: where the user wanted to go, else to the landing module. */
function enter(back: string, landingModule: string): void {
  const wanted = Object.fromEntries(new URLSearchParams(back));
  switchPage(back ? wanted : { module: landingModule || undefined }, true);
}
