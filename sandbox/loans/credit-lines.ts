/*
 * Answers a query for credit lines: creditLinesOf collects those of the companies whose accounts
 * the user sees, reachedBy drops the own company's lines that the user doesn't reach, and the
 * query may pick one party.
 */
import { facilityId, reaches } from "../access/data/resource-access";
import type { User } from "../data/users";
import { where } from "../server/records";
import { get } from "../server/resource";
import { creditLinesOf } from "./data/credit-lines";

/** A company says which of its own facilities its users reach. */
const reachedBy =
  (user: User) =>
  (line: ReturnType<typeof creditLinesOf>[number]): boolean =>
    line.partyId.value !== user.party.id.value || reaches(user, "CF", facilityId(line));

export default [
  get("parties/lineLimit", ({ user, query }) => ({
    lineLimits: where(creditLinesOf(user).filter(reachedBy(user)), query, { partyId: ({ partyId }, wanted) => partyId.value === wanted }),
  })),
];
