import { QueryParams, switchPage } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";

/** Opens a session for a visitor who hasn't logged in, with tokens for the requests that follow. */
export async function openVisitorSession(): Promise<void> {
  for (const url of ["session", "session/nonce"] as const) await baseService.add({ url, repeatable: true, dataType: "text" });
}

const login = (redirect_url?: string) => switchPage({ module: "login", redirect_url });

/** Opens the login page. After the login, users still get to the page that they wanted to open. */
export const toLogin = (): void => login(QueryParams.get("redirect_url"));

/** Opens the login page, and the given screen after the login. */
export const toLoginFor = (next: { homeModule: string; homeComponent: string; [param: string]: string }): void =>
  login(`${new URLSearchParams(next)}`);
