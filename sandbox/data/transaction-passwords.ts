import { stored } from "../server/state";
import type { User } from "./users";

/** The users whose transaction password is locked, by themselves or by staff. */
export const lockedTransactionPasswords = stored(() => new Set<User>());

/** The users who make no financial transactions for now. */
export const withoutTransactions = stored(() => new Set<User>());
