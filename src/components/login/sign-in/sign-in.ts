import { configuration } from "@/base-models/constants/constants";
import { QueryParams } from "@/base-models/page";
import { prerenderPage } from "@/base-models/prefetch";
import { askUser } from "@/base-models/questions";
import type { ServerMessage } from "@/base-models/request";
import { challengeOf } from "@/base-models/second-factor";
import type { LoginKind } from "@/base-models/service/login";
import { notSent } from "@/base-models/service/reply";
import { baseService } from "@/base-models/service-base";
import { attemptLogin } from "@/framework/session/login";
import { isNeededElsewhere } from "@/framework/session/session-in-use";
import { nls } from "@/resources/nls/dashboard";
import { nls as login } from "@/resources/nls/login-form";

export interface Credentials {
  username: string;
  password: string;
  userType: LoginKind;
  /** The session of the captcha, and what the user typed. */
  captcha?: [session: string, typed: string];
  epiLogin: boolean;
}

/**
 * The outcome of a login. `refused`: the bank or an access manager has rejected it. `outage`: the bank couldn't check it. `code`: the user
 * has to enter the code that the bank has sent.
 */
export type LoginOutcome =
  | { kind: "done" }
  | { kind: "refused"; code: string; text: string }
  | { kind: "outage"; text: string }
  | { kind: "code"; referenceNo: string };

export const signIn = ({ username, password, userType, captcha = ["", ""], epiLogin }: Credentials): Promise<LoginOutcome> =>
  attemptLogin(
    username,
    async (user) => {
      if ((await isNeededElsewhere(user)) && !(await askUser(login.loginForm.labels.login, nls.lostByLogin))) throw notSent();
      return formOf(username, password).catch((error) => {
        if (["DataError", "NotSupportedError", "OperationError"].includes(error.name)) return undefined; // nothing can be encrypted with the bank's key
        throw error;
      });
    },
    async (form) => {
      if (!form) return { kind: "outage", text: "" };
      const captchaParam = captcha[0] && captcha.map(encodeURIComponent).join(":");
      return outcomeOf(await baseService.login(form, captchaParam, epiLogin ? "Y" : "N", userType));
    },
  );

/** Sends the code for the second step. Without a code, the bank sends a new one. */
export const signInWithCode = (username: string, userType: LoginKind, referenceNo: string, code: string): Promise<LoginOutcome> =>
  attemptLogin(
    username,
    () => formOf(username),
    async (form) => outcomeOf(await baseService.otpLogin(form, code, !code, referenceNo, userType)),
  );

const encrypted = () => configuration.authenticator === "QUMAAuthenticator";

/** Loads what the login needs while the user is typing. */
export async function prepareSignIn(): Promise<void> {
  const { getReady } = await import("@/base-models/plugins/encrypt");
  if (encrypted()) getReady();
}

/**
 * Lets the browser open the signed-in page in advance. This isn't possible with an access manager, which shows that page only after the
 * login.
 */
export function prepareHome(): void {
  if (encrypted()) prerenderPage(QueryParams.add(configuration.pages.securePage, {}));
}

/** Returns the form that is sent. The app's own server receives the password encrypted, while an access manager expects it as typed. */
async function formOf(username: string, password?: string): Promise<string> {
  const form = new URLSearchParams({ j_username: username.trim() });
  if (password !== undefined) {
    const { encrypt } = await import("@/base-models/plugins/encrypt");
    const [value] = encrypted() ? await encrypt(password, "bare") : [password];
    form.set("j_password", String(value));
  }
  return form.toString();
}

async function outcomeOf(answer: Response): Promise<LoginOutcome> {
  // An access manager redirects to this page, with its reason in the address.
  const reason = QueryParams.get("p_error_code", answer.url);
  if (reason) return { kind: "refused", code: reason, text: "" };
  if (answer.ok) return { kind: "done" };
  const challenge = answer.status === 417 && challengeOf({ getResponseHeader: (name) => answer.headers.get(name) });
  if (challenge) return { kind: "code", referenceNo: challenge.referenceNo };
  const { message }: { message?: ServerMessage } = await answer.json().catch(() => ({}));
  const text = message?.detail ?? "";
  return answer.status >= 500 ? { kind: "outage", text } : { kind: "refused", code: message?.code ?? "", text };
}
