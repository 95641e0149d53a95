import { configuration } from "@/base-models/constants/constants";
import { QueryParams, switchPage } from "@/base-models/page";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";

/** Staff have a login page of their own. */
export const loginModule = (): string => (configuration.userSegment === "ADMIN" ? "adminlogin" : "login");

const key = "sign-in-reason";

/** What the login form says of why somebody is there. */
export const giveReason = (reason: string): void => sessionStorage.setItem(key, reason);

/** Leads through the login form and back to here. The form says the reason, if there is one. */
export function signInAgain(reason?: string): void {
  chooseEntity(""); // whoever signs in next may not work there
  if (reason) giveReason(reason);
  // Customers apply for products on the public page.
  const isScreen = location.pathname === configuration.pages.securePage || !!QueryParams.get("homeComponent");
  const back = isScreen ? location.search.slice(1) : QueryParams.get("redirect_url");
  switchPage({ module: loginModule(), redirect_url: back }, false);
}

/** Why somebody has to sign in again. It is said once. */
export function takeReason(): string {
  const reason = sessionStorage.getItem(key) ?? "";
  sessionStorage.removeItem(key);
  return reason;
}
