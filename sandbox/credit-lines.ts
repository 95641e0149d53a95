/*
 * Lists the credit lines of a user, which the query can narrow to one party ID.
 */
import { creditLinesOf } from "./data/credit-lines";
import { where } from "./server/records";
import { get } from "./server/resource";

export default [
  get("parties/lineLimit", ({ user, query }) => ({
    lineLimits: where(creditLinesOf(user), query, { partyId: ({ partyId }, wanted) => partyId.value === wanted }),
  })),
];
