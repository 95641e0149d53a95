import { policyOf } from "./login-policies";
import type { User } from "./users";

const day = 86_400_000;

/** Whether a password was chosen before a change of the policy that asks for new ones. */
export function isOutdated(user: User): boolean {
  const { pwdMustChange, changed = "" } = policyOf(user);
  return pwdMustChange && (user.passwordSince ?? "") < changed;
}

/** In how many days a password expires, if that is soon; below 0 when the user has to change it at once. */
export function warningDays(user: User, since: string | undefined): number {
  const { pwdMaxExpiryDays, pwdMinExpiryDays } = policyOf(user);
  const left = since ? Math.ceil((Date.parse(since) - Date.now()) / day) + pwdMaxExpiryDays : 0;
  if (left <= 0) return -1;
  return left <= pwdMinExpiryDays ? left : 0;
}
