import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { UserProfile } from "@/records/users";

/** The bank leaves out what is empty, such as the party of its staff. */
const noPart = { partyId: { value: "", displayValue: "" }, roles: [], accessibleEntities: [], accessibleEntityDTOs: [] };

/** The signed-in user as the bank tells of him. */
export type ToldUser = Omit<UserProfile, keyof typeof noPart> & Partial<UserProfile>;

export const wholeUser = (user: ToldUser): UserProfile => ({ ...noPart, ...user });

/** The signed-in user, as he is by now. By itself, as the pages before the sign-in ask for him, too. */
export const fetchOwnUser = async (how?: CallOptions): Promise<UserProfile> =>
  wholeUser(await fetchRecord<ToldUser>("userProfile", { url: "me", ...how }));
