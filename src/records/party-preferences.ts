import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** Settings that apply to all users of a company. */
export interface PartyPreferences {
  partyId: Identifier;
  partyName: string;
  channelAccess: boolean;
  approvalFlow?: "NONE" | "SEQUENTIAL" | "PARALLEL" | "NON_SEQUENTIAL";
  /** The limit package for each user. `cumulativeLimitPackage` is the one for all users together. */
  userLimitPackage?: string;
  cumulativeLimitPackage?: string;
  /** In days. */
  gracePeriod?: number;
  forexDealCreation: boolean;
  corporateAdministrator: boolean;
  /** The maximum number of users. `allowedRoles` contains the roles that the company's administrator can assign to them. */
  maximumUsers?: number;
  allowedRoles?: string[];
  hasFileEncryptionKey?: boolean;
  /** The key itself is never shown. If the bank returns it, the app sends it back, unless it's changed. */
  fileEncryptionKey?: string;
  /** Missing for a record that the bank hasn't stored yet. */
  version?: number;
}

/** Reads a company's settings. If there are none, the bank may answer with the status 404. */
export async function fetchPartyPreferences(partyId: string, how?: CallOptions): Promise<PartyPreferences | null> {
  const held: PartyPreferences | undefined = await fetchRecord(
    "partyPreferencesDTOs",
    { url: "parties/{partyId}/preferences", optional: 404, ...how },
    { partyId },
  );
  return held ? { hasFileEncryptionKey: !!held.fileEncryptionKey, ...held } : null;
}
