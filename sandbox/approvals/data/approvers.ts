import type { Approver } from "../../data/approval-rules";
import { userGroups } from "../../data/user-groups";
import { type User, users } from "../../data/users";
import { refuse } from "../../server/refusal";
import { listOf, type Shaped } from "../../server/shape";

/** One user, or a group of which any member can act. */
export const approver = {
  unary: "flag",
  "id?": "text",
  "name?": "text",
  "partyId?": "text",
  "users?": listOf({ "userId?": "text", "firstName?": "text", "lastName?": "text" }),
} as const;

/**
 * True if a user can maintain the records of a party. Staff maintain those of the bank and of all companies, a company's administrator only
 * those of the company.
 */
export const mayKeep = ({ segment, party }: User, partyId: string | null | undefined): boolean =>
  segment === "ADMIN" || partyId === party.id.value;

/** The records of the user's own party. Staff get those of the party that the query names or, without one, the bank's own. */
export const ownedBy = <T extends { partyId: string | null }>(records: T[], user: User, query: URLSearchParams): T[] => {
  const wanted = user.segment === "ADMIN" ? query.get("partyId") || null : user.party.id.value;
  return records.filter(({ partyId }) => partyId === wanted);
};

/** The party that a new record belongs to. Null for the bank itself. */
export const ownerFor = ({ segment, party }: User, partyId: string | undefined): string | null =>
  segment === "ADMIN" ? (partyId ?? null) : party.id.value;

/** A user or group with its current name. */
export function named(approver: Approver): Approver {
  if (!approver.unary) return { ...approver, name: userGroups.find(({ id }) => id === approver.id)?.name ?? approver.name };
  return {
    ...approver,
    users: approver.users.map((one) => {
      const { firstName, lastName } = users.find(({ userName }) => userName === one.userId) ?? one;
      return { ...one, firstName, lastName };
    }),
  };
}

/** Refuses an approver who doesn't exist or doesn't belong to the party. Without a party, the bank's own staff and groups are accepted. */
export function checkApprover({ unary, id, users: [first] = [] }: Shaped<typeof approver>, partyId: string | null): void {
  const exists = unary
    ? users.some(
        ({ userName, segment, party }) => userName === first?.userId && (partyId ? party.id.value === partyId : segment === "ADMIN"),
      )
    : userGroups.some((group) => group.id === id && (group.partyId ?? null) === partyId);
  if (!exists) refuse("PERN_APP_0003", "Each level needs a user or a group that exists.");
}
