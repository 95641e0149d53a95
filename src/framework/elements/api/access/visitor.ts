import { QueryParams, switchPage } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";

/** Opens a session for somebody who hasn't signed in, with request tokens for the calls that follow. */
export async function openVisitorSession(): Promise<void> {
  for (const url of ["session", "session/nonce"] as const) await baseService.add({ url, repeatable: true, dataType: "text" });
}

const login = (redirect_url?: string) => switchPage({ module: "login", redirect_url });

/** Leaves for the login page, which still leads to where the visitor wanted to go. */
export const toLogin = (): void => login(QueryParams.get("redirect_url"));

/** Leaves for the login page, which then opens a screen. */
export const toLoginFor = (next: { homeModule: string; homeComponent: string; [param: string]: string }): void =>
  login(`${new URLSearchParams(next)}`);
