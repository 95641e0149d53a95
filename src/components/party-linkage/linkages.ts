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

/** The parties that are linked to a parent party. The list is always stored and sent as a whole. */
export interface Linkage {
  partyId: string;
  partyName: string;
  partyToPartyRelationship: Relation[];
  /** True if the bank has no list for this parent party yet. */
  isNew?: boolean;
}

const { errors } = nls;

/** Returns a party's preferences. Null if there are none, or if the bank refuses to return them, as it does for persons. */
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

/** Returns why a party can't be linked to the parent party. Undefined if it can. */
export async function obstacleTo({ id }: Party, { partyId, partyToPartyRelationship }: Linkage): Promise<string | undefined> {
  if (id.value === partyId) return errors.parentPartyCheck;
  if (partyToPartyRelationship.some(({ relatedParty }) => relatedParty.value === id.value)) return errors.partyAddedAlready;
  const preference = await preferenceOf(id.value);
  if (!preference) return errors.partyPreferenceCheck;
  return preference.channelAccess ? undefined : errors.channelAccessCheck;
}

/** True if users of the parent party still have access to accounts of a linked party. */
export const hasAccess = async (partyId: string, { relatedParty }: Relation): Promise<boolean> =>
  !!(await readAccessLevel({ partyId, relatedPartyId: relatedParty.value }));

export interface SentLinkage {
  partyId: string;
  partyToPartyRelationship: Pick<Relation, "relatedParty">[];
}

/** Returns the parties that are linked to a parent party. For a company's administrator, these are always those of the own company. */
export const fetchRelations = (partyId: string): Promise<readonly Relation[]> =>
  configuration.userSegment === "CORPADMIN" ? fetchOwnRelations() : fetchPartyRelations(partyId);

export const partyRelations = { url: "parties/{partyId}/relations" } as const;

export function saveLinkage({ partyId, ...linkage }: SentLinkage, isNew: boolean): Promise<Answer> {
  const request = { url: "parties/{partyId}/relations", body: linkage } as const;
  return isNew ? baseService.add(request, { partyId }) : baseService.update(request, { partyId });
}
