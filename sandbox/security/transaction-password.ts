/*
 * Manages the transaction password: changing, generating, locking and unlocking it, and switching
 * a user's financial transactions on or off. Changing and generating both end in `renew`, while
 * wrong attempts and locks are held per user outside the user record.
 */
import { brokenPasswordRules } from "@/records/password-policies";
import { accountsOf } from "../data/accounts";
import { debitCards, expiryOf, isBlocked, keyOf, pinOf, prove } from "../data/cards";
import { policyOf } from "../data/login-policies";
import { lockedTransactionPasswords as locked, withoutTransactions } from "../data/transaction-passwords";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { refuse } from "../server/refusal";
import { get, own, post, put, task } from "../server/resource";
import { stored } from "../server/state";

const wrong = stored(() => new Map<User, number>());

/**
 * Both checks come before the first write, so a refused password changes nothing. Success also
 * clears the wrong attempts and the lock, which means that generating a new password unlocks a
 * locked user.
 */
function renew(user: User, tpin: string): void {
  if (brokenPasswordRules(tpin, policyOf(user)).length)
    refuse("PERN_TPW_0002", "The new transaction password doesn't meet the password policy.");
  if (tpin === user.password) refuse("PERN_TPW_0003", "Your login password and transaction password must differ.");
  user.tpin = tpin;
  user.tpinSince = now().toISOString();
  wrong.delete(user);
  locked.delete(user);
}

export default own([
  task(
    "UM_N_CTP",
    "Change Transaction Password",
    put("cz/v1/transactionPassword", { currentTpin: "secret", tpin: "secret" }, ({ user, body: { currentTpin, tpin } }) => {
      // Comes before the comparison, so even the correct password is refused while the lock lasts.
      if (locked.has(user)) refuse("PERN_TPW_0004", "Your transaction password is locked.");
      if (currentTpin !== user.tpin) {
        wrong.set(user, (wrong.get(user) ?? 0) + 1);
        if (wrong.get(user) === 3) locked.add(user);
        refuse("PERN_TPW_0005", "The current transaction password is incorrect.");
      }
      // Applies only until the user has chosen a password, because `renew` sets `tpinSince`. The
      // times are compared as text, so `tpinUntil` needs the same ISO format as the clock's value.
      if (!user.tpinSince && user.tpinUntil && user.tpinUntil < now().toISOString())
        refuse("PERN_TPW_0006", "The transaction password from the bank has expired. Please generate a new one.");
      renew(user, tpin);
    }),
    { approval: false, challenge: false },
  ),
  task(
    "UM_N_STP",
    "Generate Transaction Password",
    post("cz/v1/transactionPassword", { tpin: "secret" }, ({ user, body }) => renew(user, body.tpin)),
    { approval: false, challenge: "OTP" },
  ),
  get("cz/v1/transactionPassword/status", ({ user }) => ({ userId: user.userName, locked: locked.has(user) })),
  put("cz/v1/transactionPassword/lock", ({ user }) => void locked.add(user)),
  put("cz/v1/transactionPassword/unlock", { cardNo: "text", pin: "secret", expiryDate: "text" }, ({ user, body }) => {
    const own = new Set(accountsOf(user, "CSA").map(({ id }) => id.value));
    // The card must match the number and also belong to one of the user's own accounts, so another
    // customer's card is treated like an unknown one.
    const card = debitCards.find(({ cardNo, accountId }) => cardNo.value === keyOf(body.cardNo) && own.has(accountId.value));
    if (!card || isBlocked(card)) refuse("PERN_TPW_0001", "This isn't one of your cards, or it is blocked.");
    // PIN and expiry date are joined into one result, so `prove` isn't told which of them was
    // wrong.
    prove(card.cardNo, body.pin === pinOf(card) && body.expiryDate === expiryOf(card));
    // Reached only if `prove` doesn't throw. The password itself stays the same.
    locked.delete(user);
  }),
  get("cz/v1/financialTransaction/facility", ({ user }) => ({ enabled: !withoutTransactions.has(user) })),
  task(
    "UM_N_EFT",
    "Enable/Disable Financial Transaction",
    put("cz/v1/financialTransaction/facility", { enabled: "flag" }, ({ user, body }) => {
      // The set holds the exceptions: users who aren't in it have transactions enabled. Sending
      // the same choice twice changes nothing.
      if (body.enabled) withoutTransactions.delete(user);
      else withoutTransactions.add(user);
    }),
    { approval: false },
  ),
]);
