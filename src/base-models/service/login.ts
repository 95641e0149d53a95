import { configuration } from "@/base-models/constants/constants";
import { getInstance } from "@/base-models/platform";
import { currentLogin } from "@/base-models/session/current-login";
import { endOfCall, waitIfLeaving } from "./leaving";
import { firstSupply } from "./refill";
import { patience } from "./reply";
import { state } from "./state";
import { handOnTokens } from "./tokens";

/** "ADMIN" for an administrator, true for a user identified by a digital signature, else empty. */
export type LoginKind = "ADMIN" | "" | true;

/** Signs a user in with a form. Returns the unprocessed response. */
export const sendLogin = (form: string, captcha: string, epiLogin: "Y" | "N", userType: LoginKind = ""): Promise<Response> =>
  check(form, {
    "Captcha-param": captcha,
    "Epi-param": epiLogin,
    usertype: userType === true ? "brimdigital" : userType,
  });

/** Sends the second step of a login: the code that the user got from the bank or, with `resend`, a request for another one. */
export const otpLogin = (form: string, code: string, resend: boolean, referenceNo: string, userType: LoginKind = ""): Promise<Response> =>
  check(form, {
    "Captcha-param": configuration.otpLoginCaptcha,
    "Epi-param": "N",
    otpVal: code,
    resendOTP: `${resend}`,
    txninitrefno: referenceNo,
    isOTPChallenge: "true",
    usertype: userType === "ADMIN" ? "OMNI" : "",
  });

async function check(body: string, headers: Record<string, string>): Promise<Response> {
  const server = (await getInstance()).callBehaviour("getServerURL");
  const answer = await fetch(`${server}/${state.apiCatalog.base.contextRoot}/j_security_check`, {
    method: "POST",
    cache: "no-store",
    body,
    signal: endOfCall(patience, currentLogin.end.signal),
    headers: {
      "Content-type": "application/x-www-form-urlencoded",
      "Accept-Language": document.documentElement.lang,
      "x-noncecount": `${firstSupply}`,
      "User-Agent": navigator.userAgent, // the bank recognises the phone's app by this
      ...headers,
    },
  }).catch(async (error) => {
    await waitIfLeaving();
    throw error;
  });
  handOnTokens(answer.ok ? answer.headers.get("x-nonce") : null);
  return answer;
}
