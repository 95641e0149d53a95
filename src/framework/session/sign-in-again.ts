import { configuration } from "@/base-models/constants/constants";
import { QueryParams, switchPage } from "@/base-models/page";
import { chooseEntity } from "@/framework/elements/core/dashboard/chosen-entity";

const staffKey = "staff";

/** Saves which login page was used last: the staff's or the customers'. Signed-in pages need it before they know their user. */
export function noteLogin(isStaff: boolean): void {
  if (isStaff) localStorage.setItem(staffKey, "1");
  else localStorage.removeItem(staffKey);
}

const isSignedInPage = () => location.pathname === configuration.pages.securePage;

/** Returns the module of the right login page. The customers' page would refuse a staff member's password, and finally lock them out. */
export function loginModule(): string {
  const isStaff = isSignedInPage() ? localStorage.getItem(staffKey) : QueryParams.get("module") === "adminlogin";
  return isStaff || configuration.userSegment === "ADMIN" ? "adminlogin" : "login";
}

const reasonKey = "sign-in-reason";

/** Saves the text with which the login form explains why the user is there. */
export const giveReason = (reason: string): void => sessionStorage.setItem(reasonKey, reason);

/** Returns that text and removes it, so that it's shown only once. Empty if there is none. */
export function takeReason(): string {
  const reason = sessionStorage.getItem(reasonKey) ?? "";
  sessionStorage.removeItem(reasonKey);
  return reason;
}

/** Opens the login page. The login then leads to the page that the user was already on the way to, or else back to the present screen. */
export function signInAgain(reason?: string): void {
  chooseEntity(""); // the next user may have no access to this business unit
  if (reason) giveReason(reason);
  const isScreen = isSignedInPage() || !!QueryParams.get("homeComponent"); // customers apply for products on the public page
  const back = QueryParams.get("redirect_url") ?? (isScreen ? location.search.slice(1) : undefined);
  switchPage({ module: loginModule(), redirect_url: back }, false);
}
