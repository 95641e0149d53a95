import { digisign } from "@/base-models/digisign";
import { FailedCall } from "@/base-models/request";
import type { LoginKind } from "@/base-models/service/login";
import { endLogin } from "@/base-models/session/current-login";
import type { Captcha } from "@/framework/elements/api/access/captcha";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";
import { cover } from "@/framework/elements/core/dashboard/covers";
import { checkRelease, outdated } from "@/framework/release";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { onStopped, undoLogin } from "@/framework/session/login";
import { noteLogin, takeReason } from "@/framework/session/sign-in-again";
import { nls } from "@/resources/nls/login-form";
import { enter, type Landing } from "./landing";
import { type LoginOutcome, signIn, signInWithCode } from "./sign-in";

/** Data that the login widget passes to the form. */
export interface LoginWidget extends Landing {
  username: string;
  /** True if a digital signature has identified the user. The user ID can't be changed then. */
  digisignFlag: boolean;
}

/** The parameters in the address of the login page. */
export interface LoginQuery {
  module?: string;
  redirect_url?: string;
  p_error_code?: string;
  epiRefId?: string;
}

const { validationMsgs } = nls.loginForm;

/** The app's own texts for some reasons of an access manager, by code. */
const reasons: Record<string, string> = { "TLV-10": validationMsgs.errrorTLV10, "TLV-5": validationMsgs.errrorTLV5 };
/** The error code for users of a bank that was taken over, who now log in elsewhere. */
const migrated = "PERN_AUTH_0020";
/** The error code if the bank no longer expects a code. It may have received the right one, and the response was lost. */
const unknownReference = "PERN_AUTH_0006";
/** Stored from a refused login until the next successful one. `drawn.ts` uses the same key. */
const refusedKey = "login-refused";
const wordsFor = (code: string, text?: string) => reasons[code] ?? (text || validationMsgs.invalidCredentials);

/** Returns what was typed into the form that was rendered by the build, before the app has started. */
const typed = (id: string) => document.querySelector<HTMLInputElement>(`[data-drawn] #${id}`)?.value ?? "";

export type SignInForm = ReturnType<typeof signInForm>;

interface Manner {
  /** Set on the staff's page. Staff have user IDs of their own, and get a captcha from the start. */
  staff?: { captcha: Captcha };
  /** Called after the login, before the next page opens. */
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
    /** The page that the user wanted to open, as the query of its address. */
    back: wanted,
    /** True if the user came to pay a merchant. */
    epiLogin: query.module === "epi-transaction" || wanted.includes("epiRefId"),
    username: widget.username,
    usernameLocked: widget.digisignFlag,
    password: "",
    message: reason ? wordsFor(reason) : "",
    /** Why a user who was logged in has to do so again. */
    notice: takeReason(),
    /** True if the last login was refused, even on another day. Customers then get a captcha, as many attempts may come from a program. */
    wasRefused: !!localStorage.getItem(refusedKey),
    captcha: (staff?.captcha ?? null) as Captcha | null,
    /** Set while the bank expects the code that it has sent. */
    challenge: null as { referenceNo: string } | null,
    code: "",
    sentAt: 0,
    migrated: false,
    /** Increases with each login that was refused or cancelled, which resets the fields. */
    refused: 0,

    /** True if a customer is locked out. The bank may have a page for unlocking the user ID. */
    get isLocked() {
      return !staff && this.message === validationMsgs.errrorTLV5;
    },

    opened() {
      // This isn't done earlier, as the user can type into the first form until the app has started.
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
    /** Requests another code. */
    resend(): Promise<void> {
      return this.conclude(signInWithCode(this.username, userType, this.challenge!.referenceNo, ""));
    },
    /** Forgets the user ID from a digital signature, and reloads the page for another user. */
    useAnother() {
      digisign.forget();
      location.reload();
    },
    /** Continues without a login if the user is still logged in. */
    goHome: () => enter(wanted, widget),
    closeMigrated() {
      this.migrated = false;
    },
    /** Goes back to user ID and password. */
    startAgain() {
      endLogin(); // cancels a request for another code
      this.challenge = null;
      this.code = "";
      this.message = "";
      if (this.wasRefused) this.askForCaptcha();
    },
    /**
     * Opens the next page. Until that appears, Back and Esc cancel the login. Otherwise the user would stay logged in without knowing it.
     */
    async leave(): Promise<void> {
      localStorage.removeItem(refusedKey);
      chooseEntity(""); // that of a previous user who may not have logged out
      noteLogin(!!staff);
      await beforeLeaving?.(this.username.trim());
      const cancelled = new Promise<void>((resolve) => {
        const end = () => {
          uncover();
          resolve();
        };
        const uncover = cover(end);
        onStopped(end);
      });
      enter(this.back, widget);
      await cancelled; // keeps the form busy while the next page loads
      stop(); // otherwise, WebKit would still open the next page
      undoLogin();
      this.password = "";
      this.refused++;
      this.startAgain();
    },
    async conclude(login: Promise<LoginOutcome>): Promise<void> {
      const outcome = await login.catch((error) => {
        if (error instanceof FailedCall) throw error; // the login was cancelled
        return checkRelease(); // a new release may have removed files that the login needs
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
      if (reasons[outcome.code] || outcome.code === unknownReference) this.challenge = null; // otherwise the user can try another code
      this.wasRefused = true;
      localStorage.setItem(refusedKey, "1");
      if (!this.challenge) await this.askForCaptcha(); // not if the user may already be typing the next code
    },
  });
};
