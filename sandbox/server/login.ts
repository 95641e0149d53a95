import { checkBrimdigital } from "../data/brimdigital";
import { checkCaptcha } from "../data/captchas";
import { policyOf } from "../data/login-policies";
import { hasLapsed } from "../data/password-ages";
import { keptOf } from "../data/user-records";
import { type User, users } from "../data/users";
import { wayTo } from "../security/data/otp-modes";
import { plain, readingSecrets } from "./encryption";
import { checkCode, lock, resendCode, sendCode } from "./factor";
import { barred } from "./gate";
import { Refusal, refuse, say } from "./refusal";
import { stored } from "./state";

/** The number of wrong passwords that locks a user, by the policy for this kind of user. Unknown names count as customers. */
const attemptsOf = (user: User | undefined): number => policyOf(user).pwdFailureCountInterval ?? 3;

/** Sent in place of a captcha when users sign in with a code. Bank and app share this setting. */
const codeLoginKey: string = import.meta.env.VITE_CODE_LOGIN_KEY ?? "";

/**
 * Wrong passwords since the last right one, by user name. Unknown names are counted, too, so that responses don't reveal which names exist.
 */
const failures = stored(() => new Map<string, number>());

export function unlock(user: User): void {
  user.locked = false;
  Object.assign(keptOf(user), { lockReason: undefined, lockType: undefined }); // the next lock may have another reason
  failures.delete(user.userName);
}

/** Refuses a wrong password. Too many of them lock the user, as at sign-in: someone who finds an open session can't keep guessing there. */
export function checkPassword(user: User, typed: string | undefined, code: string, detail: string): void {
  if (typed === user.password) return void failures.delete(user.userName);
  const failed = (failures.get(user.userName) ?? 0) + 1;
  failures.set(user.userName, failed);
  if (failed >= attemptsOf(user)) lock(user);
  refuse(code, detail);
}

/** Users whose password was right and who still have to enter a code, by the code's reference. */
const halfway = stored(() => new Map<string, User>());

/** Users of a bank that was taken over. They sign in elsewhere. */
const migrated = ["tolvany"];

const locked = () => refuse("TLV-5", "Your account is locked. Please contact branch/customer care center to unlock the same", 401);

/**
 * Signs in with the form fields `j_username` and `j_password`. The header `Captcha-param` has the captcha's session and the typed letters,
 * joined by a colon. It can be empty until a password was wrong.
 * Users who need a code get a challenge, as for any other request: status 417 with the header `x-challenge`, here with the scope `LOGIN`.
 * The form is then sent again with the code in `otpVal` and the challenge's reference in `txninitrefno`, or with `resendOTP` set to `true`
 * for a new code.
 */
export function logIn(form: URLSearchParams, headers: Headers): User {
  const userName = (form.get("j_username") ?? "").trim().toLowerCase();
  if (migrated.includes(userName)) refuse("PERN_AUTH_0020", "Your User is Migrated to Brimora Bank", 401);
  const user = users.find((one) => one.userName === userName);
  const failed = failures.get(userName) ?? 0;
  if (user?.locked || failed >= attemptsOf(user)) locked();

  const reference = headers.get("txninitrefno");
  if (reference) return logInWithCode(reference, user, headers);

  const [captcha = "", letters = ""] = (headers.get("Captcha-param") ?? "").split(":");
  if ((captcha || failed) && !checkCaptcha(captcha, letters)) refuse("PERN_AUTH_0002", captcha ? "Invalid Captcha" : "Enter Captcha", 401);
  const byApp = headers.get("usertype") === "brimdigital";
  const isStaff = ["ADMIN", "OMNI"].includes(headers.get("usertype") ?? "");
  const typed = readingSecrets(() => plain(form.get("j_password"), "bare"));
  if (user?.password !== typed || isStaff !== (user.segment === "ADMIN")) return wrong(userName, user);
  const reason = barred(user, headers);
  if (reason) refuse("PERN_AUTH_0022", reason, 401);
  if (byApp) checkBrimdigital(user);
  if (hasLapsed(user)) refuse("PERN_AUTH_0021", "Your first password has expired. Please ask your branch for another one.", 401);
  if (!user.loginCode) {
    failures.delete(userName);
    return user;
  }
  const referenceNo = sendCode(userName, `Sign in, ${wayTo(user)}`);
  halfway.set(referenceNo, user);
  throw challenge(referenceNo, user);
}

function logInWithCode(reference: string, user: User | undefined, headers: Headers): User {
  if (!user || halfway.get(reference) !== user) return refuse("PERN_AUTH_0006", "Invalid Reference Number.", 401);
  if (headers.get("Captcha-param") !== codeLoginKey) return refuse("PERN_AUTH_0002", "Invalid Captcha", 401);
  if (["true", "Y"].includes(headers.get("resendOTP") ?? "")) {
    resendCode(reference);
    throw challenge(reference, user);
  }
  try {
    checkCode(reference, headers.get("otpVal"));
  } catch {
    return wrong(user.userName, user, (left) => say`The OTP entered is invalid. Attempts left: ${left}`);
  }
  halfway.delete(reference);
  failures.delete(user.userName);
  return user;
}

const wrongPassword = (left: number) => say`Invalid Username and/or Password. Attempts left: ${left}`;

function wrong(userName: string, user: User | undefined, reason = wrongPassword): never {
  const failed = (failures.get(userName) ?? 0) + 1;
  failures.set(userName, failed);
  const left = attemptsOf(user) - failed;
  if (left > 0) refuse("PERN_AUTH_0001", reason(left), 401);
  if (user) user.locked = true;
  return locked();
}

function challenge(referenceNo: string, user: User): Refusal {
  const attemptsLeft = attemptsOf(user) - (failures.get(user.userName) ?? 0);
  const header = JSON.stringify({ authType: "OTP", referenceNo, attemptsLeft, scope: "LOGIN" });
  return new Refusal(417, { code: "PERN_AUTH_0003", detail: "A one-time code is needed.", type: "INFO" }, { "x-challenge": header });
}
