import { stored } from "../server/state";
import type { User } from "./users";

/** Those whose transaction password is locked, by themselves or by staff. */
export const lockedTransactionPasswords = stored(() => new Set<User>());

/** Those who make no financial transactions for now. */
export const withoutTransactions = stored(() => new Set<User>());
