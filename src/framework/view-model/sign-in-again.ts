import { QueryParams, switchPage } from "@/framework/base-models/page";
import { configuration } from "@/framework/constants/constants";

/** Staff have a login page of their own. */
export const loginModule = (): string => (configuration.userSegment === "ADMIN" ? "adminlogin" : "login");

const key = "sign-in-reason";

/** Leads through the login form and back to here. The form says the reason, if there is one. */
export function signInAgain(reason?: string): void {
  if (reason) sessionStorage.setItem(key, reason);
  const back = location.pathname === configuration.pages.securePage ? location.search.slice(1) : QueryParams.get("redirect_url");
  switchPage({ module: loginModule(), redirect_url: back }, false);
}

/** Why somebody has to sign in again. It is said once. */
export function takeReason(): string {
  const reason = sessionStorage.getItem(key) ?? "";
  sessionStorage.removeItem(key);
  return reason;
}
