import { getInstance } from "@/base-models/platform";
import { FailedCall } from "@/base-models/request";
import { firstSupply } from "@/base-models/service/refill";
import { baseService } from "@/base-models/service-base";
import { endUnwantedSession } from "@/framework/session/sign-out";
import { nls as login } from "@/resources/nls/login-form";
import { nls } from "./texts";

const quietly = { showMessage: false } as const;

const getNonceForce = () =>
  baseService.add({ url: "session/nonce", headers: { "x-noncecount": `${firstSupply}` }, repeatable: true, dataType: "text", ...quietly });
const validateDevice = () => baseService.update({ url: "mobileClient/validateDevice", ...quietly });
const me = () => baseService.fetch({ url: "me", ...quietly });

/** The requests that open a session with the phone's token, each with the text for the user if the bank refuses it. */
const steps: [step: () => Promise<object>, refusal: string][] = [
  [getNonceForce, nls.fp_token_failed],
  [validateDevice, nls.token_unauthorized_error],
  [me, nls.fp_token_invalid],
];

/** Logs in with the token that the phone has stored for its user. If that fails, the text says why. */
export async function signInWithToken(token: string): Promise<{ kind: "done" | "refused"; text?: string }> {
  const phone = await getInstance();
  phone.callBehaviour("setAuthToken", token);
  for (const [step, refusal] of steps) {
    try {
      await step();
    } catch (error) {
      if (step === getNonceForce) phone.callBehaviour("setAuthToken", "");
      else await endUnwantedSession(); // the first step has opened a session
      const { status } = error instanceof FailedCall ? error : { status: 0 };
      if (!status) return { kind: "refused", text: login.errors.NO_CONNECTIVITY };
      return { kind: "refused", text: status < 500 ? refusal : nls.token_failed_error };
    }
  }
  return { kind: "done" };
}
