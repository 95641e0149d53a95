import { bankProperty } from "@/base-models/bank-property";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchLimitPlaces, type KeptLimitPackage, searchLimitPackages } from "@/records/limit-packages";
import type { PartyPreferences } from "@/records/party-preferences";
import type { nls } from "./customer-preference.texts";

/**
 * A company's preferences as they are sent. A new file encryption key replaces the current one. Without a change, the current one stays.
 */
export interface ChangedPreferences extends Omit<PartyPreferences, "hasFileEncryptionKey"> {
  fileEncryptionKeyChange?: keyof typeof nls.keyChanges;
}

export const preferencesOf = { url: "parties/{partyId}/preferences" } as const;

export const createPreferences = (preferences: ChangedPreferences): Promise<Answer> =>
  baseService.add({ ...preferencesOf, body: preferences }, { partyId: preferences.partyId.value });

export const updatePreferences = (preferences: ChangedPreferences): Promise<Answer> =>
  baseService.update({ ...preferencesOf, body: preferences }, { partyId: preferences.partyId.value });

/** Returns what the bank allows all companies: the longest grace period, in days, and the creation of forex deals. */
export async function fetchBounds(): Promise<{ maxGracePeriod: number; forexDeals: boolean }> {
  const [days, forex] = await Promise.all([
    bankProperty("dayoneconfig", "PARTY_MAX_GRACE_PERIOD"),
    bankProperty("dayoneconfig", "FOREX_DEAL_CREATION"),
  ]);
  return { maxGracePeriod: Number(days ?? 0), forexDeals: forex === "Y" };
}

const anyPackage = { code: "", description: "", accessPointGroupType: "", accessPointValue: "", fromDate: "", toDate: "" } as const;
/** Returns the limit packages for companies or, without a type of user, all of the bank's. */
export const fetchPackages = (role: "corporateuser" | ""): Promise<readonly KeptLimitPackage[]> =>
  searchLimitPackages({ ...anyPackage, role });

/** A chosen limit package, and the touch points where it holds. */
interface ChosenPackage {
  id: string;
  name: string;
  place: string;
}

/** The details of the chosen limit packages. The preferences contain only their keys. */
export interface ChosenPackages {
  packages: readonly ChosenPackage[];
}

export async function packagesOf({
  userLimitPackage,
  cumulativeLimitPackage,
}: PartyPreferences | ChangedPreferences): Promise<ChosenPackages["packages"]> {
  const chosen = [userLimitPackage, cumulativeLimitPackage].filter(Boolean);
  if (!chosen.length) return [];
  const [known, places] = await Promise.all([fetchPackages(""), unlessFailed(fetchLimitPlaces, [])]);
  return known
    .filter(({ key }) => chosen.includes(key.id))
    .map(({ key, description, accessPointValue }) => ({
      id: key.id,
      name: description,
      place: places.find(({ value }) => value === accessPointValue)?.label ?? accessPointValue,
    }));
}
