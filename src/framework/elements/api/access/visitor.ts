import { showMessages } from "@/base-models/messages";
import { QueryParams, switchPage } from "@/base-models/page";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { signedInCustomer } from "@/framework/view-model/visit";
import { fetchOwnUser } from "@/records/own-user";
import type { UserProfile } from "@/records/users";

/** Opens a session for somebody who hasn't signed in, with request tokens for the calls that follow. */
export async function openVisitorSession(): Promise<void> {
  for (const url of ["session", "session/nonce"] as const) await baseService.add({ url, repeatable: true, dataType: "text" });
}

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

const login = (redirect_url?: string) => switchPage({ module: "login", redirect_url });

/** Leaves for the login page, which still leads to where the visitor wanted to go. */
export const toLogin = (): void => login(QueryParams.get("redirect_url"));

/** Leaves for the login page, which then opens a screen. */
export const toLoginFor = (next: { homeModule: string; homeComponent: string; [param: string]: string }): void =>
  login(`${new URLSearchParams(next)}`);
