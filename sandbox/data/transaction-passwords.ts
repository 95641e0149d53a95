import { stored } from "../server/state";
import type { User } from "./users";

export const lockedTransactionPasswords = stored(() => new Set<User>());

/** Users who have switched off financial transactions for now. */
export const withoutTransactions = stored(() => new Set<User>());
