import { stored } from "../server/state";
import type { Account } from "./records/accounts";
import { hasAspect } from "./tasks";
import type { User } from "./users";

/** The relationships that a user can have to an account, with their codes in the bank's core system. */
export const relationships = stored(() => [
  { code: "SOW", name: "Sole Owner", description: "Holds the account alone", hostCode: "SOW" },
  { code: "JOF", name: "Joint Owner", description: "Holds the account with others", hostCode: "JAF" },
  { code: "GUA", name: "Guardian", description: "Acts for a minor who holds the account", hostCode: "GUR" },
  { code: "AUS", name: "Authorised Signatory", description: "Acts for a company that holds the account", hostCode: "AUS" },
]);

/** Relationships to an account that don't allow a transaction, by the transaction's code. */
export const exclusions = stored(() => new Map([["TD_F_PRTD", ["GUA"]]]));

/** The user's relationship to an account. People who have a card, for which there is no account here, count as its sole owner. */
const relationshipOf = ({ party }: User, account?: Account): string =>
  party.isCompany ? "AUS" : account?.holdingPattern === "JOINT" ? "JOF" : "SOW";

/** True if the user's relationship to an account allows the transaction. */
export const isRelated = (user: User, taskId: string, account?: Account): boolean =>
  !(hasAspect(taskId, "account-relationship") && exclusions.get(taskId)?.includes(relationshipOf(user, account)));
