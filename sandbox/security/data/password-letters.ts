import { day } from "../../data/dates";
import { recordOf } from "../../data/user-records";
import { type User, users } from "../../data/users";
import { now } from "../../server/clock";
import { codes } from "../../server/factor";
import { stored } from "../../server/state";

/** A password that the bank generates for a user, and that is still to be sent or has been sent. */
export interface PasswordLetter {
  user: User;
  passwordType: "LOGIN" | "TPIN";
  printStatus: "New" | "Reset" | "Printed";
  generated: string;
}

const waiting = (userName: string, printStatus: "New" | "Reset", ...types: PasswordLetter["passwordType"][]): PasswordLetter[] =>
  types.map((passwordType) => ({
    user: users.find((user) => user.userName === userName)!,
    passwordType,
    printStatus,
    generated: day(-1),
  }));

export const letters = stored((): PasswordLetter[] => [
  ...waiting("newcomer", "New", "LOGIN", "TPIN"),
  ...waiting("viewer", "Reset", "LOGIN"),
]);

/** Adds passwords to be sent to a new user, or to one who has asked the branch for new ones. */
export function generatePasswords(
  user: User,
  printStatus: "New" | "Reset",
  types: PasswordLetter["passwordType"][] = ["LOGIN", "TPIN"],
): void {
  for (const passwordType of types) letters.unshift({ user, passwordType, printStatus, generated: now().toISOString() });
}

const letterIn = "ABCDEFGHJKLMNPQRSTUVWXYZ";
const some = (from: string, count: number) => Array.from({ length: count }, () => from[Math.floor(Math.random() * from.length)]).join("");

/** Sets a password that the bank has generated. The user then has to change it. */
export function giveOut(user: User, passwordType: PasswordLetter["passwordType"], password: string, passwordDays?: number): void {
  const passwordGiven = now().toISOString();
  const tpinUntil = passwordDays && day(passwordDays);
  if (passwordType === "LOGIN") Object.assign(user, { password, passwordSince: undefined, passwordGiven, passwordDays });
  else Object.assign(user, { tpin: password, tpinSince: undefined, tpinUntil });
}

/**
 * Generates and sets the letter's password, and sends the same one in each of these ways. In the sandbox, it appears on `/sandbox/codes`.
 */
export function send(letter: PasswordLetter, ways: readonly ("letter" | "e-mail")[]): void {
  const { user, passwordType } = letter;
  const password =
    passwordType === "LOGIN" ? `${some(letterIn, 1)}${some(letterIn.toLowerCase(), 5)}@${some("23456789", 3)}` : some("123456789", 7);
  giveOut(user, passwordType, password);
  letter.printStatus = "Printed";
  for (const by of ways) {
    const purpose = `${passwordType === "LOGIN" ? "Login" : "Transaction"} password by ${by}${by === "e-mail" ? ` to ${recordOf(user).emailId}` : ""}`;
    codes.unshift({ reference: "", to: user.userName, purpose, code: password, at: Date.now() });
  }
}
