import { brokenPasswordRules, type PasswordPolicy } from "@/records/password-policies";
import { policyOf } from "../../data/login-policies";
import { recordOf } from "../../data/user-records";
import type { User } from "../../data/users";
import { now } from "../../server/clock";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

export const passcode = (length: number): PasswordPolicy => ({
  pwdMinLength: length,
  pwdMaxLength: length,
  upperAlphaAllowed: false,
  lowerAlphaAllowed: false,
  numericAllowed: true,
  nbrNumeric: length,
  specialCharsAllowed: false,
});

export const passwordPolicies = stored(() => ({
  loginPasscode: passcode(5),
  transactionPasscode: passcode(7),
}));

/**
 * Settings of tasks that change how users prove who they are. They always need a code, so that someone who only finds an open session can't
 * change this.
 */
export const proved = { challenge: "OTP", approval: false } as const;

const earlier = stored(() => new Map<User, string[]>());

/** True if the user has ever chosen a password of their own. */
export const hasChosenPassword = (user: User): boolean => earlier.has(user);

/** Ways in which a date may appear in a password, e.g. `17051990`. */
function writingsOf(date: string): string[] {
  const [year = "", month = "", day = ""] = date.split("-");
  return [day + month + year, month + day + year, year + month + day, day + month + year.slice(2)];
}

/** Gives a user a new password, or refuses one that the policy forbids. */
export function renewPassword(user: User, password: string): void {
  const login = policyOf(user);
  const used = [user.password, ...(earlier.get(user) ?? [])].slice(0, login.pwdHistorySize ?? 0);
  const { firstName, lastName, userName, party } = user;
  const details: Record<string, string[]> = {
    dob: writingsOf(recordOf(user).dateOfBirth),
    firstname: [firstName],
    lastname: [lastName ?? ""],
    userid: [userName],
    partyid: [party.id.value],
  };
  const plain = (text: string) => text.toLowerCase().replace(/[-./ ]/g, "");
  // Names of one or two letters don't count, because they are part of many words.
  const holds = (detail: string) => plain(detail).length > 2 && plain(password).includes(plain(detail));
  if (brokenPasswordRules(password, login).length) refuse("PERN_PWD_0001", "The new password doesn't meet the password policy.");
  if (used.includes(password)) refuse("PERN_PWD_0002", "You have already used this password. Please choose another one.");
  if (login.personalDetExclude?.some((code) => details[code]?.some(holds)))
    refuse("PERN_PWD_0003", "The new password contains your personal details.");
  earlier.set(user, used);
  user.password = password;
  user.passwordSince = now().toISOString();
}
