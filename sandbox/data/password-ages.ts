import { now } from "../server/clock";
import { policyOf } from "./login-policies";
import type { User } from "./users";

const day = 86_400_000;

/** True if the user didn't change a password that the bank has issued in time, so that it has expired. */
export const hasLapsed = (user: User): boolean =>
  !user.passwordSince &&
  !!user.passwordGiven &&
  now().getTime() - Date.parse(user.passwordGiven) > (user.passwordDays ?? policyOf(user).firstPwdExpiryPeriod ?? Infinity) * day;

/** True if the password was chosen before a change of the policy that requires new passwords. */
export function isOutdated(user: User): boolean {
  const { pwdMustChange, changed = "" } = policyOf(user);
  return pwdMustChange && (user.passwordSince ?? "") < changed;
}

/** In how many days a password expires. 0 if that isn't soon, and -1 if the user has to change it at once. */
export function warningDays(user: User, since: string | undefined): number {
  const { pwdMaxExpiryDays, pwdMinExpiryDays } = policyOf(user);
  if (since && !pwdMaxExpiryDays) return 0; // passwords don't expire
  const left = since ? Math.ceil((Date.parse(since) - now().getTime()) / day) + pwdMaxExpiryDays! : 0;
  if (left <= 0) return -1;
  return left <= (pwdMinExpiryDays ?? 0) ? left : 0;
}
