import { configuration } from "@/base-models/constants/constants";
import { QueryParams, switchPage } from "@/base-models/page";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";

const staffKey = "staff";

/** Which of the two login pages was used last, also for a page that doesn't know its user yet. It names nobody. */
export function noteLogin(isStaff: boolean): void {
  if (isStaff) localStorage.setItem(staffKey, "1");
  else localStorage.removeItem(staffKey);
}

const isSecure = () => location.pathname === configuration.pages.securePage;

/** Staff have a login page of their own. The customers' would take their password for a wrong one, and lock them out. */
export function loginModule(): string {
  const isStaff = isSecure() ? localStorage.getItem(staffKey) : QueryParams.get("module") === "adminlogin";
  return isStaff || configuration.userSegment === "ADMIN" ? "adminlogin" : "login";
}

const key = "sign-in-reason";

/** What the login form says of why somebody is there. */
export const giveReason = (reason: string): void => sessionStorage.setItem(key, reason);

/** Leads through the login form and back to here. The form says the reason, if there is one. */
export function signInAgain(reason?: string): void {
  chooseEntity(""); // whoever signs in next may not work there
  if (reason) giveReason(reason);
  // Customers apply for products on the public page.
  const isScreen = isSecure() || !!QueryParams.get("homeComponent");
  const back = QueryParams.get("redirect_url") ?? (isScreen ? location.search.slice(1) : undefined);
  switchPage({ module: loginModule(), redirect_url: back }, false);
}

/** Why somebody has to sign in again. It is said once. */
export function takeReason(): string {
  const reason = sessionStorage.getItem(key) ?? "";
  sessionStorage.removeItem(key);
  return reason;
}
