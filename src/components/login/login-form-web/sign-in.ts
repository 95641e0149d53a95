import type { ServerMessage } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";

export type UserType = "ADMIN" | "";

export interface Credentials {
  username: string;
  password: string;
  /** The captcha's session and what the user read, joined by a colon. */
  captcha?: string;
  epiLogin?: "Y" | "N";
  userType?: UserType;
}

/** How a login ended: done, refused with the bank's words, or waiting for the code that the bank has sent. */
export type Outcome =
  { kind: "done" } | { kind: "refused"; code: string; text: string } | { kind: "code"; referenceNo: string; attemptsLeft: number };

export async function signIn({ username, password, captcha = "", epiLogin = "N", userType = "" }: Credentials): Promise<Outcome> {
  return outcomeOf(await baseService.login(await formOf(username, password), captcha, epiLogin, userType));
}

export async function signInWithCode(username: string, code: string, referenceNo: string, userType: UserType = ""): Promise<Outcome> {
  return outcomeOf(await baseService.otpLogin(await formOf(username), code, false, referenceNo, userType));
}

export async function sendCodeAgain(username: string, referenceNo: string, userType: UserType = ""): Promise<Outcome> {
  return outcomeOf(await baseService.otpLogin(await formOf(username), "", true, referenceNo, userType));
}

/** The password travels encrypted where the app's own server checks it; an access manager in front of it expects it as typed. */
async function formOf(username: string, password?: string): Promise<string> {
  const form = new URLSearchParams({ j_username: username.trim() });
  if (password !== undefined) {
    const { encrypt } = await import("@/framework/plugins/encrypt");
    const [value = ""] = configuration.authenticator === "QUMAAuthenticator" ? await encrypt(password) : [password];
    form.set("j_password", value);
  }
  return form.toString();
}

async function outcomeOf(answer: Response): Promise<Outcome> {
  if (answer.ok) return { kind: "done" };
  const challenge = answer.status === 417 && answer.headers.get("x-challenge");
  if (challenge) {
    const { referenceNo, attemptsLeft } = JSON.parse(challenge);
    return { kind: "code", referenceNo, attemptsLeft };
  }
  const body: { message?: ServerMessage } = await answer.json().catch(() => ({}));
  return { kind: "refused", code: body.message?.code ?? String(answer.status), text: body.message?.detail ?? "" };
}
