/*
 * Shows whether a user's transaction password is locked, locks or unlocks it, and switches
 * financial transactions on or off. The state is kept in two sets of users, in which membership
 * means locked or switched off, so a user in neither has no restriction.
 */
import { accountsOf } from "./data/accounts";
import { debitCards, isHolder, keyOf } from "./data/cards";
import { lockedTransactionPasswords as locked } from "./data/transaction-passwords";
import type { User } from "./data/users";
import { refuse } from "./server/refusal";
import { get, put, task } from "./server/resource";
import { stored } from "./server/state";

/** Those who make no financial transactions for now. */
const withoutTransactions = stored(() => new Set<User>());

/**
 * `void` drops the set that `add` returns, so the handler returns nothing.
 */
export default [
  get("cz/v1/transactionPassword/status", ({ user }) => ({ userId: user.userName, locked: locked.has(user) })),
  put("cz/v1/transactionPassword/lock", ({ user }) => void locked.add(user)),
  put("cz/v1/transactionPassword/unlock", { cardNo: "text", pin: "secret", expiryDate: "text" }, ({ user, body }) => {
    const own = new Set(accountsOf(user, "CSA").map(({ id }) => id.value));
    // The card must also belong to one of the user's own accounts, so the details of someone
    // else's card can't unlock the password.
    const card = debitCards.find(({ cardNo, accountId }) => cardNo.value === keyOf(body.cardNo) && own.has(accountId.value));
    // An unknown card and wrong details get the same answer, which doesn't reveal which of them
    // failed.
    if (!card || !isHolder(card, body.pin, body.expiryDate)) refuse("PERN_TPW_0001", "These card details are not right.");
    locked.delete(user);
  }),
  get("cz/v1/financialTransaction/facility", ({ user }) => ({ enabled: !withoutTransactions.has(user) })),
  task(
    "UM_N_EFT",
    "Enable/Disable Financial Transaction",
    put("cz/v1/financialTransaction/facility", { enabled: "flag" }, ({ user, body }) => {
      if (body.enabled) withoutTransactions.delete(user);
      else withoutTransactions.add(user);
    }),
    { approval: false },
  ),
];
