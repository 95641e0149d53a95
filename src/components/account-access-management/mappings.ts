import { fetchReachableAccounts, readAccessLevel } from "@/records/access-levels";
import type { AccessSubject } from "@/records/account-access";
import { fetchPartyRelations } from "@/records/parties";
import { fetchPartyPreferences } from "@/records/party-preferences";
import { nls } from "./access-management.texts";
import { levelOf, queryTypesOf } from "./levels";
import { accessTo, type TypeAccess } from "./set-up";

/** How far the accounts of one party are mapped for somebody. */
export interface AccountMapping {
  subject: AccessSubject;
  /** The linked party whose accounts they are. */
  related?: { linkedPartyId: string; linkedPartyName: string };
  /** Why there is no mapping yet. */
  notice?: string;
  /** Whether anything can be mapped now. */
  isOpen: boolean;
  isNew: boolean;
  types?: readonly TypeAccess[];
}

const { info } = nls;

/** What has to be done before anything can be mapped. */
async function obstacleTo({ partyId, userId, relatedPartyId }: AccessSubject): Promise<string | undefined> {
  if (userId)
    return (await readAccessLevel({ partyId, relatedPartyId })) ? undefined : levelOf({ partyId, userId, relatedPartyId }).noParent;
  const preference = await fetchPartyPreferences(relatedPartyId ?? partyId);
  if (!preference) return relatedPartyId ? info.linkagePreferenceInfo : info.preferenceInfo;
  return relatedPartyId && !preference.channelAccess ? info.linkageParentChannelAccess : undefined;
}

async function fetchMapping(subject: AccessSubject, related?: AccountMapping["related"]): Promise<AccountMapping> {
  const notice = await obstacleTo(subject);
  if (notice) return { subject, related, notice, isOpen: false, isNew: true };
  const entries = await readAccessLevel(subject);
  return {
    subject,
    related,
    notice: entries ? undefined : levelOf(subject).none,
    isOpen: true,
    isNew: !entries,
    types: accessTo(subject, await fetchReachableAccounts(subject, subject.userId && !related ? [] : queryTypesOf(subject)), entries),
  };
}

/** The mapping of a party's own accounts, or of one user's, and then those of each linked party's accounts. */
export async function fetchMappings(subject: AccessSubject): Promise<readonly AccountMapping[]> {
  const relations = await fetchPartyRelations(subject.partyId);
  return Promise.all([
    fetchMapping(subject),
    ...relations.map(({ relatedParty, relatedPartyName }) =>
      fetchMapping(
        { ...subject, relatedPartyId: relatedParty.value },
        { linkedPartyId: relatedParty.displayValue, linkedPartyName: relatedPartyName },
      ),
    ),
  ]);
}
