import { digisign } from "@/base-models/digisign";
import { FailedCall } from "@/base-models/request";
import type { LoginKind } from "@/base-models/service/login";
import { endLogin } from "@/base-models/session/current-login";
import type { Captcha } from "@/framework/elements/api/access/captcha";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";
import { cover } from "@/framework/elements/core/dashboard/covers";
import { checkRelease, outdated } from "@/framework/release";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { undoLogin } from "@/framework/session/login";
import { noteLogin, takeReason } from "@/framework/session/sign-in-again";
import { nls } from "@/resources/nls/login-form";
import { enter, type Landing } from "./landing";
import { type LoginOutcome, signIn, signInWithCode } from "./sign-in";

/** What the login widget hands to the form of the device. */
export interface LoginWidget extends Landing {
  username: string;
  /** A digital signature has identified the user, who can't be another one then. */
  digisignFlag: boolean;
}

/** What the login page reads from its address. */
export interface LoginQuery {
  module?: string;
  redirect_url?: string;
  p_error_code?: string;
  epiRefId?: string;
}

const { validationMsgs } = nls.loginForm;

/** The reasons of an access manager for which the words are ours. */
const reasons: Record<string, string> = { "TLV-10": validationMsgs.errrorTLV10, "TLV-5": validationMsgs.errrorTLV5 };
/** The bank's answer to a user who was taken over from another bank and signs in elsewhere now. */
const migrated = "PERN_AUTH_0020";
/** The bank waits for no code any more: a right one may have arrived whose answer was lost. */
const unknownReference = "PERN_AUTH_0006";
/** Set from a refused login to the next that isn't. `drawn.ts` knows it, too. */
const refusedKey = "login-refused";
const wordsFor = (code: string, text?: string) => reasons[code] ?? (text || validationMsgs.invalidCredentials);

/** What was typed into the form that the build has drawn, before the app has brought it to life. */
const typed = (id: string) => document.querySelector<HTMLInputElement>(`[data-drawn] #${id}`)?.value ?? "";

export type SignInForm = ReturnType<typeof signInForm>;

interface Manner {
  /** Staff have users of their own, and begin with a captcha. */
  staff?: { captcha: Captcha };
  /** What is left to do for whoever is signed in, before the page is left. */
  beforeLeaving?: (userName: string) => Promise<unknown>;
}

export const signInForm = (
  { params: query, rootModel: widget, dashboard }: ComponentParams<LoginQuery, LoginWidget>,
  { staff, beforeLeaving }: Manner = {},
) => {
  const { p_error_code: reason, module, epiRefId } = query;
  const paid = module === "epi-transaction" && epiRefId ? `${new URLSearchParams({ module, epiRefId })}` : "";
  const { redirect_url: wanted = paid } = query;
  const userType: LoginKind = staff ? "ADMIN" : widget.digisignFlag || "";

  return viewModel({
    /** Where the user wanted to go: the query of one of our pages. */
    back: wanted,
    /** The user comes to pay a merchant. */
    epiLogin: query.module === "epi-transaction" || wanted.includes("epiRefId"),
    username: widget.username,
    usernameLocked: widget.digisignFlag,
    password: "",
    message: reason ? wordsFor(reason) : "",
    /** Why somebody who was signed in has to do so again. */
    notice: takeReason(),
    /** Customers get one once a login has failed, also on another day: many tries may be a program's. */
    wasRefused: !!localStorage.getItem(refusedKey),
    captcha: (staff?.captcha ?? null) as Captcha | null,
    /** Set while the bank waits for the code that it has sent. */
    challenge: null as { referenceNo: string } | null,
    code: "",
    sentAt: 0,
    migrated: false,
    /** Counts what was refused: the fields begin anew each time. */
    refused: 0,

    /** A customer who is locked out: the bank may have a page on which he lets himself in again. */
    get isLocked() {
      return !staff && this.message === validationMsgs.errrorTLV5;
    },

    opened() {
      // Not before: somebody may go on typing until the form has come to life.
      this.username ||= typed("login_username");
      this.password ||= typed("login_password");
      if (this.epiLogin) dashboard.isEpiModule = true;
      if (this.wasRefused) this.askForCaptcha();
    },
    async askForCaptcha(): Promise<void> {
      this.captcha ??= (await import("@/framework/elements/api/access/captcha")).captcha();
    },
    submit(): Promise<void> {
      const { username, password, captcha, challenge, code, epiLogin } = this;
      if (challenge) return this.conclude(signInWithCode(username, userType, challenge.referenceNo, code));
      const typed = captcha ? ([captcha.captchaSession, captcha.inputcaptcha] as [string, string]) : undefined;
      return this.conclude(signIn({ username, password, userType, captcha: typed, epiLogin }));
    },
    /** Has another code sent. */
    resend(): Promise<void> {
      return this.conclude(signInWithCode(this.username, userType, this.challenge!.referenceNo, ""));
    },
    /** A link may have named the user: somebody else signs in by the usual form. */
    useAnother() {
      digisign.forget();
      location.reload();
    },
    /** For who is signed in already. */
    goHome: () => enter(wanted, widget),
    closeMigrated() {
      this.migrated = false;
    },
    /** Back to the user id and password. */
    startAgain() {
      endLogin(); // another code may be on its way
      this.challenge = null;
      this.code = "";
      this.message = "";
      if (this.wasRefused) this.askForCaptcha();
    },
    /** Opens the next page. Until that has come, Back cancels the login: otherwise the user would stay signed in without knowing it. */
    async leave(): Promise<void> {
      localStorage.removeItem(refusedKey);
      chooseEntity(""); // of whoever was here before, and may not have signed out
      noteLogin(!!staff);
      await beforeLeaving?.(this.username.trim());
      const cancelled = new Promise<void>((resolve) => {
        const uncover = cover(() => {
          uncover();
          resolve();
        });
      });
      enter(this.back, widget);
      await cancelled; // nothing can be sent any more while the next page comes
      stop(); // in WebKit, the next page would still come
      undoLogin();
      this.password = "";
      this.refused++;
      this.startAgain();
    },
    async conclude(login: Promise<LoginOutcome>): Promise<void> {
      const outcome = await login.catch((error) => {
        if (error instanceof FailedCall) throw error; // the login has ended
        return checkRelease(); // which may have taken away what the login needs
      });
      this.notice = "";
      this.message = outcome || outdated.get() ? "" : nls.errors.NO_CONNECTIVITY;
      if (!outcome) return;
      if (outcome.kind === "done") return this.leave();
      if (outcome.kind === "outage") {
        this.message = outcome.text || nls.errors.INTERNAL_SERVER_ERROR;
        return;
      }
      this.password = "";
      this.code = "";
      if (outcome.kind === "code") {
        this.challenge = outcome;
        this.sentAt = Date.now();
        return;
      }
      this.refused++;
      this.migrated = outcome.code === migrated;
      if (this.migrated) return;
      this.message = wordsFor(outcome.code, outcome.text);
      if (reasons[outcome.code] || outcome.code === unknownReference) this.challenge = null; // otherwise another code can be tried
      this.wasRefused = true;
      localStorage.setItem(refusedKey, "1");
      if (!this.challenge) await this.askForCaptcha(); // the next code may be typed already
    },
  });
};
