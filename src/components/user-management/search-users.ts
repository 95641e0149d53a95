import { findPartyKey } from "@/records/parties";
import { fetchUsers, type User, type UserCriteria } from "@/records/users";

/** What is found for the number of a customer that the bank doesn't have. */
export const unknownParty: readonly User[] = [];

/** Users by what somebody has typed. */
export async function searchUsers({ partyId: number = "", ...criteria }: Partial<UserCriteria>): Promise<readonly User[]> {
  const partyId = await findPartyKey(number);
  return partyId === undefined ? unknownParty : fetchUsers({ ...criteria, partyId });
}
