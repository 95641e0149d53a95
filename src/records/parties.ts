import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import type { PostalAddress } from "@/records/locations";
import type { Identifier } from "@/records/values";

/** A customer. */
export interface Party {
  id: Identifier;
  personalDetails: {
    firstName: string;
    middleName?: string;
    lastName: string;
    fullName: string;
    birthDate?: string;
    email?: string;
    mobileNumber?: string;
  };
  identifications?: { type: string; id: string }[];
  /** Only of a party that was read by itself. */
  addresses?: { type: string; postalAddress: PostalAddress }[];
  contactPoints?: { contactType: string; email?: string; phone?: { areaCode: string; number: string } }[];
}

interface Parties {
  parties?: Party[];
}

/** The bank's unit in which a party is looked for; the user's own where there is none. */
const headersFor = (unit?: string) => (unit ? { "X-Target-Unit": unit } : undefined);

/** The parties of an id, of a name or of both. */
export async function fetchParties(partyId: string, fullName: string, unit?: string): Promise<readonly Party[]> {
  const headers = headersFor(unit);
  const answer: Parties = partyId
    ? await baseService.fetch({ url: "parties", query: { partyId, fullName }, headers })
    : await baseService.fetch({ url: "parties", query: { fullName }, headers });
  return answer.parties ?? [];
}

/** A party with its addresses and contact points. */
export const fetchParty = (partyId: string, unit?: string): Promise<Party> =>
  fetchRecord("party", { url: "parties/{partyId}?expand=addresses,contactPoints", headers: headersFor(unit) }, { partyId });

/** The user's own customer record: the company's, for who acts for one. */
export const fetchOwnParty = (): Promise<Party> => fetchRecord("party", { url: "me/party" });
