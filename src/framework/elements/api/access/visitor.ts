import { QueryParams, switchPage } from "@/framework/base-models/page";
import { baseService } from "@/framework/base-models/service-base";

/** Opens a session for somebody who hasn't signed in, with request tokens for the calls that follow. */
export async function openVisitorSession(): Promise<void> {
  await baseService.add({ url: "session", repeatable: true });
  await baseService.add({ url: "session/nonce", repeatable: true });
}

/** Leaves for the login page, which still leads to where the visitor wanted to go. */
export const toLogin = (): void => switchPage({ module: "login", redirect_url: QueryParams.get("redirect_url") });
