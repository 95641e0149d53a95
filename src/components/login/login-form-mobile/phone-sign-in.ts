import { getInstance } from "@/base-models/platform";
import { FailedCall } from "@/base-models/request";
import { firstSupply } from "@/base-models/service/refill";
import { baseService } from "@/base-models/service-base";
import { nls as login } from "@/resources/nls/login-form";
import { nls } from "./texts";

const quietly = { showMessage: false } as const;

const getNonceForce = () =>
  baseService.add({ url: "session/nonce", headers: { "x-noncecount": `${firstSupply}` }, repeatable: true, dataType: "text", ...quietly });
const validateDevice = () => baseService.update({ url: "mobileClient/validateDevice", ...quietly });
const me = () => baseService.fetch({ url: "me", ...quietly });

/** What makes a session of a phone's token, and what the user is told where the bank refuses it. */
const steps: [step: () => Promise<object>, refusal: string][] = [
  [getNonceForce, nls.fp_token_failed],
  [validateDevice, nls.token_unauthorized_error],
  [me, nls.fp_token_invalid],
];

/** Signs in with the token that the phone has kept for its user. Says what went wrong, if anything did. */
export async function signInWithToken(token: string): Promise<string | undefined> {
  (await getInstance()).callBehaviour("setAuthToken", token);
  for (const [step, refusal] of steps) {
    try {
      await step();
    } catch (error) {
      const { status } = error instanceof FailedCall ? error : { status: 0 };
      if (!status) return login.errors.NO_CONNECTIVITY;
      return status < 500 ? refusal : nls.token_failed_error;
    }
  }
}
