import { stored } from "../server/state";
import type { Account } from "./records/accounts";
import { hasAspect } from "./tasks";
import type { User } from "./users";

/** What somebody can be to an account, and the code by which the bank's own books know it. */
export const relationships = stored(() => [
  { code: "SOW", name: "Sole Owner", description: "Holds the account alone", hostCode: "SOW" },
  { code: "JOF", name: "Joint Owner", description: "Holds the account with others", hostCode: "JAF" },
  { code: "GUA", name: "Guardian", description: "Acts for a minor who holds the account", hostCode: "GUR" },
  { code: "AUS", name: "Authorised Signatory", description: "Acts for a company that holds the account", hostCode: "AUS" },
]);

/** The relationships that don't allow a transaction, by its code. */
export const exclusions = stored(() => new Map([["TD_F_PRTD", ["GUA"]]]));

/** Cards, which have no account here, are their holder's own. */
const relationshipOf = ({ party }: User, account?: Account): string =>
  party.isCompany ? "AUS" : account?.holdingPattern === "JOINT" ? "JOF" : "SOW";

/** Whether a user may run a transaction as what he is to the account. */
export const isRelated = (user: User, taskId: string, account?: Account): boolean =>
  !(hasAspect(taskId, "account-relationship") && exclusions.get(taskId)?.includes(relationshipOf(user, account)));
