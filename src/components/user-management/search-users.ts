import { findPartyKey } from "@/records/parties";
import { fetchUsers, type User, type UserCriteria } from "@/records/users";

/** What is found for the number of a customer that the bank doesn't have. */
export const unknownParty: readonly User[] = [];

/** Users by what somebody has typed, or pasted with blanks around it. */
export async function searchUsers({ partyId: number = "", ...criteria }: Partial<UserCriteria>): Promise<readonly User[]> {
  const partyId = await findPartyKey(number);
  const typed = Object.fromEntries(Object.entries(criteria).map(([name, text]) => [name, text.trim()]));
  return partyId === undefined ? unknownParty : fetchUsers({ ...typed, partyId });
}
