import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { forgetTokens } from "@/base-models/service-base";
import { signedInCustomer } from "@/framework/session/visit";
import { fetchOwnUser } from "@/records/own-user";
import type { UserProfile } from "@/records/users";

/** Who has signed in, on the page that everybody sees and that knows nobody by itself. Nobody for a visitor. */
export async function askForUser(): Promise<UserProfile | undefined> {
  const ask = () => fetchOwnUser({ showMessage: false, throttle: false });
  const hasStatus = (failed: unknown, ...statuses: number[]) => failed instanceof FailedCall && statuses.includes(failed.status);
  const userProfile: UserProfile | undefined = await ask()
    .catch((failed) => {
      if (!hasStatus(failed, 403)) throw failed;
      forgetTokens(); // they may be of a session that a login in another window has replaced
      return ask();
    })
    .catch((failed) => {
      if (hasStatus(failed, 401, 403)) return undefined;
      throw failed;
    });
  const userName = userProfile?.userName ?? "";
  signedInCustomer.set(userName);
  return userName ? userProfile : undefined;
}

/** The same for what can't go on without knowing: a customer's session must not be replaced by a visitor's. */
export async function signedInUser(): Promise<UserProfile | undefined> {
  try {
    return await askForUser();
  } catch (failed) {
    showMessages(failed as FailedCall);
    throw failed;
  }
}
