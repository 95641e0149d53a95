import { configuration } from "@/base-models/constants/constants";
import { showMessages } from "@/base-models/messages";
import { type Answer, FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { readAccessLevel } from "@/records/access-levels";
import { fetchOwnRelations, fetchPartyRelations, type Party } from "@/records/parties";
import { fetchPartyPreferences, type PartyPreferences } from "@/records/party-preferences";
import { nls } from "./party-linkage.texts";

export interface Relation {
  relatedParty: Identifier;
  relatedPartyName: string;
}

/** The parties that are linked to a parent one, as they are kept and sent: always all of them. */
export interface Linkage {
  partyId: string;
  partyName: string;
  partyToPartyRelationship: Relation[];
  /** The bank has no list for this parent yet. */
  isNew?: boolean;
}

const { errors } = nls;

/** None either where the bank refuses to tell them, as it does of persons. */
async function preferenceOf(partyId: string): Promise<PartyPreferences | null> {
  try {
    return await fetchPartyPreferences(partyId, { showMessage: false });
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    if (error.status >= 400 && error.status < 500) return null;
    showMessages(error);
    throw error;
  }
}

/** Why a party can't be linked to the parent, if anything speaks against it. */
export async function obstacleTo({ id }: Party, { partyId, partyToPartyRelationship }: Linkage): Promise<string | undefined> {
  if (id.value === partyId) return errors.parentPartyCheck;
  if (partyToPartyRelationship.some(({ relatedParty }) => relatedParty.value === id.value)) return errors.partyAddedAlready;
  const preference = await preferenceOf(id.value);
  if (!preference) return errors.partyPreferenceCheck;
  return preference.channelAccess ? undefined : errors.channelAccessCheck;
}

/** Whether users of the parent still reach accounts of a party that is linked to it. */
export const hasAccess = async (partyId: string, { relatedParty }: Relation): Promise<boolean> =>
  !!(await readAccessLevel({ partyId, relatedPartyId: relatedParty.value }));

export interface SentLinkage {
  partyId: string;
  partyToPartyRelationship: Pick<Relation, "relatedParty">[];
}

/** The parties that are linked to a parent one: a company's administrator is told those of the own company alone. */
export const fetchRelations = (partyId: string): Promise<readonly Relation[]> =>
  configuration.userSegment === "CORPADMIN" ? fetchOwnRelations() : fetchPartyRelations(partyId);

export const partyRelations = { url: "parties/{partyId}/relations" } as const;

export function saveLinkage({ partyId, ...linkage }: SentLinkage, isNew: boolean): Promise<Answer> {
  const request = { url: "parties/{partyId}/relations", body: linkage } as const;
  return isNew ? baseService.add(request, { partyId }) : baseService.update(request, { partyId });
}
