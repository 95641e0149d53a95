import { configuration } from "@/base-models/constants/constants";
import { getInstance } from "@/base-models/platform";
import { endOfCall, failAtEnd, unlessLeft } from "./leaving";
import { firstSupply } from "./refill";
import { patience } from "./reply";
import { state } from "./state";
import { handOnTokens } from "./tokens";

/** An administrator, or with `true` a user whom a digital signature has identified. */
export type LoginKind = "ADMIN" | "" | true;

/** Signs a user in with a form. The answer is the caller's to read. One that was given up settles only if the browser has got a session all the same. */
export const sendLogin = (
  form: string,
  captcha: string,
  epiLogin: "Y" | "N",
  userType: LoginKind = "",
  givenUp?: AbortSignal,
): Promise<Response> =>
  check(
    form,
    {
      "Captcha-param": captcha,
      "Epi-param": epiLogin,
      usertype: userType === true ? "brimdigital" : userType,
    },
    givenUp,
  );

/** The second step of a login: the code that the bank has sent or, with `resend`, a wish for another one. */
export const otpLogin = (
  form: string,
  code: string,
  resend: boolean,
  referenceNo: string,
  userType: LoginKind = "",
  givenUp?: AbortSignal,
): Promise<Response> =>
  check(
    form,
    {
      "Captcha-param": configuration.otpLoginCaptcha,
      "Epi-param": "N",
      otpVal: code,
      resendOTP: `${resend}`,
      txninitrefno: referenceNo,
      isOTPChallenge: "true",
      usertype: userType === "ADMIN" ? "OMNI" : "",
    },
    givenUp,
  );

async function check(body: string, headers: Record<string, string>, givenUp?: AbortSignal): Promise<Response> {
  const server = (await getInstance()).callBehaviour("getServerURL");
  if (givenUp?.aborted) return new Promise(() => {}); // while the password was made ready
  // Who is signed in already loses that session at the bank: the answer brings the browser his new one. Another user's would take its place.
  const isOwn = new URLSearchParams(body).get("j_username")?.toLowerCase() === state.userName.toLowerCase();
  const signal = endOfCall(patience, isOwn ? undefined : givenUp);
  const call = fetch(`${server}/${state.apiCatalog.base.contextRoot}/j_security_check`, {
    method: "POST",
    cache: "no-store",
    body,
    signal,
    headers: {
      "Content-type": "application/x-www-form-urlencoded",
      "Accept-Language": document.documentElement.lang,
      "x-noncecount": `${firstSupply}`,
      "User-Agent": navigator.userAgent, // by which the bank knows the phone's app
      ...headers,
    },
  });
  const answer = await Promise.race([call, failAtEnd(signal)]).catch(async (error) => {
    const late = givenUp?.aborted ? await call.catch(() => undefined) : undefined; // a phone that sends by itself signs in all the same
    if (late?.ok) return late;
    await unlessLeft(givenUp);
    throw error;
  });
  if (!answer.ok) await unlessLeft(givenUp);
  handOnTokens(answer.ok && !givenUp?.aborted ? answer.headers.get("x-nonce") : null);
  return answer;
}
