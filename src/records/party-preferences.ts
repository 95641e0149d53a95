import type { CallOptions } from "@/base-models/request";
import { fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

/** What holds for all users of a company. */
export interface PartyPreferences {
  partyId: Identifier;
  partyName: string;
  channelAccess: boolean;
  approvalFlow?: "NONE" | "SEQUENTIAL" | "PARALLEL" | "NON_SEQUENTIAL";
  /** Limit packages: for each user, and for all together. */
  userLimitPackage?: string;
  cumulativeLimitPackage?: string;
  /** Days. */
  gracePeriod?: number;
  forexDealCreation: boolean;
  corporateAdministrator: boolean;
  /** How many users there may be, and which roles the company's administrator gives them. */
  maximumUsers?: number;
  allowedRoles?: string[];
  hasFileEncryptionKey?: boolean;
  /** Nobody reads the key itself. A bank that tells it gets it back unless it changes. */
  fileEncryptionKey?: string;
  /** None of a record that the bank doesn't have yet. */
  version?: number;
}

/** Null where none are maintained for the party. */
export async function fetchPartyPreferences(partyId: string, how?: CallOptions): Promise<PartyPreferences | null> {
  const held: PartyPreferences | undefined = await fetchRecord(
    "partyPreferencesDTOs",
    { url: "parties/{partyId}/preferences", optional: 404, ...how },
    { partyId },
  );
  return held ? { hasFileEncryptionKey: !!held.fileEncryptionKey, ...held } : null;
}
