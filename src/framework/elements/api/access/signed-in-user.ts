import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { signedInCustomer } from "@/framework/view-model/visit";
import { fetchOwnUser } from "@/records/own-user";
import type { UserProfile } from "@/records/users";

/** Who has signed in, on the page that everybody sees and that knows nobody by itself. Nobody for a visitor. */
export async function askForUser(): Promise<UserProfile | undefined> {
  const userProfile: UserProfile | undefined = await fetchOwnUser({ showMessage: false, throttle: false }).catch((failed) => {
    if (failed instanceof FailedCall && [401, 403].includes(failed.status)) return undefined;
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
