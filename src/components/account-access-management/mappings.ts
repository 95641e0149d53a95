import { fetchReachableAccounts, readAccessLevel } from "@/records/access-levels";
import type { AccessSubject } from "@/records/account-access";
import { fetchPartyRelations } from "@/records/parties";
import { fetchPartyPreferences } from "@/records/party-preferences";
import { nls } from "./access-management.texts";
import { levelOf, queryTypesOf } from "./levels";
import { accessTo, type TypeAccess } from "./set-up";

/** The access of a party or user to the accounts of one party. */
export interface AccountMapping {
  subject: AccessSubject;
  /** The linked party that owns the accounts. Missing if they are the party's own. */
  related?: { linkedPartyId: string; linkedPartyName: string };
  /** The reason why there is no mapping yet. */
  notice?: string;
  /** True if accounts can be mapped now. */
  isOpen: boolean;
  isNew: boolean;
  types?: readonly TypeAccess[];
}

const { info } = nls;

/** Returns what has to be done before accounts can be mapped. Undefined if nothing has to be done. */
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

/** Reads the access of a party or user: first to the party's own accounts, then to those of each linked party. */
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
