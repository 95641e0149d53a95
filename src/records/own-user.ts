import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { UserProfile } from "@/records/users";

/** Members that the bank omits if they are empty, e.g. the party of the bank's staff. */
const noPart = { partyId: { value: "", displayValue: "" }, roles: [], accessibleEntities: [], accessibleEntityDTOs: [] };

/** The signed-in user, as returned by the bank. */
export type ToldUser = Omit<UserProfile, keyof typeof noPart> & Partial<UserProfile>;

export const wholeUser = (user: ToldUser): UserProfile => ({ ...noPart, ...user });

/** Reads the current record of the signed-in user. This is in a file of its own because the pages before the sign-in load it, too. */
export const fetchOwnUser = async (how?: CallOptions): Promise<UserProfile> =>
  wholeUser(await fetchRecord<ToldUser>("userProfile", { url: "me", ...how }));
