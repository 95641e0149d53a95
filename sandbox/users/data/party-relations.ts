import type { Identifier } from "@/base-models/values";
import { type Party, parties } from "../../data/parties";
import type { User } from "../../data/users";
import { stored } from "../../server/state";

/** The parties linked to each company, by its number. */
export const partyRelations = stored(() => new Map<string, Party[]>([[parties.company.id.value, [parties.dyeWorks]]]));

export const linkedTo = (partyId: string): Party[] => partyRelations.get(partyId) ?? [];

/** Companies that have agreed with the bank to be linked to another, by the other's number. */
const agreements = stored(() => {
  const { company, dyeWorks, retailer, mills, exporter } = parties;
  return new Map<string, Party[]>([[company.id.value, [dyeWorks, retailer, mills, exporter]]]);
});

/** Whom an administrator may find: a company's own and those that may be linked to it, else he could open anybody's accounts to his users. */
export const partiesFor = ({ segment, party }: User): Party[] =>
  segment === "ADMIN" ? Object.values(parties) : [party, ...(agreements.get(party.id.value) ?? [])];

export interface Relation {
  relatedParty: Identifier;
  relatedPartyName: string;
}

export const relationTo = ({ id, personalDetails }: Party): Relation => ({ relatedParty: id, relatedPartyName: personalDetails.fullName });
