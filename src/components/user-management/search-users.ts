import { findPartyKey } from "@/records/parties";
import { fetchUsers, type User, type UserCriteria } from "@/records/users";

/** The result of a search by a customer number that the bank doesn't know. */
export const unknownParty: readonly User[] = [];

/** Searches for users by the criteria that were entered, after finding the bank's key for the customer number. */
export async function searchUsers({ partyId: number = "", ...criteria }: Partial<UserCriteria>): Promise<readonly User[]> {
  const partyId = await findPartyKey(number);
  return partyId === undefined ? unknownParty : fetchUsers({ ...criteria, partyId });
}
