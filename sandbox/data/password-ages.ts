import { now } from "../server/clock";
import { policyOf } from "./login-policies";
import type { User } from "./users";

const day = 86_400_000;

/** Whether the password that the bank gave out has waited too long for its user. */
export const hasLapsed = (user: User): boolean =>
  !user.passwordSince &&
  !!user.passwordGiven &&
  now().getTime() - Date.parse(user.passwordGiven) > (user.passwordDays ?? policyOf(user).firstPwdExpiryPeriod ?? Infinity) * day;

/** Whether a password was chosen before a change of the policy that asks for new ones. */
export function isOutdated(user: User): boolean {
  const { pwdMustChange, changed = "" } = policyOf(user);
  return pwdMustChange && (user.passwordSince ?? "") < changed;
}

/** In how many days a password expires, if that is soon; below 0 when the user has to change it at once. */
export function warningDays(user: User, since: string | undefined): number {
  const { pwdMaxExpiryDays, pwdMinExpiryDays } = policyOf(user);
  if (since && !pwdMaxExpiryDays) return 0; // it lives for ever
  const left = since ? Math.ceil((Date.parse(since) - now().getTime()) / day) + pwdMaxExpiryDays! : 0;
  if (left <= 0) return -1;
  return left <= (pwdMinExpiryDays ?? 0) ? left : 0;
}
