import type { Identifier } from "@/base-models/values";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { stored } from "../../server/state";

/** The parties linked to each company, by its number. */
export const partyRelations = stored(() => new Map<string, Party[]>([[parties.company.id.value, [parties.dyeWorks]]]));

export const linkedTo = (partyId: string): Party[] => partyRelations.get(partyId) ?? [];

/** Companies that have agreed to be linked to another one, by that one's number. */
const agreements = stored(() => {
  const { company, dyeWorks, retailer, mills, exporter } = parties;
  return new Map<string, Party[]>([[company.id.value, [dyeWorks, retailer, mills, exporter]]]);
});

/**
 * The parties that an administrator can find. For companies' administrators, these are their own company and those that have agreed to be
 * linked to it. Otherwise, they could give their users access to anyone's accounts.
 */
export const partiesFor = ({ segment, party }: User): Party[] =>
  segment === "ADMIN" ? Object.values(parties) : [party, ...(agreements.get(party.id.value) ?? [])];

export interface Relation {
  relatedParty: Identifier;
  relatedPartyName: string;
}

export const relationTo = ({ id, personalDetails }: Party): Relation => ({ relatedParty: id, relatedPartyName: personalDetails.fullName });
