/*
 * Reads and stores one applicant's card, cheque book and statement choices at a single address,
 * where they travel as a list that is unwrapped on reading and rebuilt with one entry on saving.
 */
import { asOnCard } from "@/base-models/plain-text";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { ApplicationKeys } from "@/records/applications";

/** The debit card, cheque book and statements that the holder of a new account wants. */
export interface Preferences {
  debitCardRequired: boolean;
  embossName?: string;
  cardType?: string;
  chequeBookRequired: boolean;
  chequeBookLeaves: string;
  statementRequired: boolean;
  statementFrequency?: string;
}

const url = "submissions/{submissionId}/applicants/{applicantId}/accountConfiguration";

export async function fetchPreferences(place: ApplicationKeys): Promise<Preferences | undefined> {
  const held: { accountHolderPreferenceDTO?: Preferences[] } | undefined = await fetchRecord(
    "savingsHolderConfiguration",
    { url, optional: 404 },
    place,
  );
  // A missing list and an empty one both give undefined, like a missing record, so callers have
  // one case for nothing saved.
  return held?.accountHolderPreferenceDTO?.[0];
}

export function savePreferences(place: ApplicationKeys, { embossName, ...preferences }: Preferences): Promise<unknown> {
  // An absent or empty name skips the conversion.
  const preference = { ...preferences, embossName: embossName && asOnCard(embossName) };
  return baseService.add({ url, body: { accountHolderPreferenceDTO: [preference] }, repeatable: true }, place);
}
