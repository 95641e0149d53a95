import { unlessLate } from "@/base-models/calls/unless-late";
import { configuration } from "@/base-models/constants/constants";
import type { CallOptions, Request } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { AccessSubject } from "@/records/account-access";
import type { PostalAddress } from "@/records/locations";
import { fetchOwnUser } from "@/records/own-user";
import { fetchUser } from "@/records/users";

/** A customer. */
export interface Party {
  id: Identifier;
  personalDetails: {
    firstName?: string;
    middleName?: string;
    lastName?: string;
    fullName: string;
    birthDate?: string;
    email?: string;
    maritalStatus?: string;
    /** Whether the customer holds a public office, or is close to somebody who does. */
    pepStatus?: string;
  };
  identifications?: { type: string; id: string }[];
  /** Only of a party that was read by itself. */
  addresses?: { type: "RES" | "PST" | "WRK" | (string & {}); postalAddress: PostalAddress }[];
  /** Of a user's own party. The second has the phone, the third the mobile. */
  contacts?: { phone?: { number?: string } }[];
  contactPoints?: { contactType: string; email?: string; phone?: { areaCode: string; number: string } }[];
}

/** The bank's unit in which a party is looked for; the user's own where there is none. */
const headersFor = (unit?: string) => (unit ? { "X-Target-Unit": unit } : undefined);

/** The parties of an id, of a name or of both. */
export const fetchParties = (partyId: string, fullName: string, unit?: string): Promise<readonly Party[]> =>
  fetchList("parties", { url: "parties", query: { partyId: partyId || undefined, fullName }, headers: headersFor(unit) });

/** The key by which the bank's lists know the customer whose number was typed: empty where none was, nothing where there is no such customer. */
export async function findPartyKey(number: string): Promise<string | undefined> {
  const typed = number.trim();
  return typed && (await fetchParties(typed, ""))[0]?.id.value;
}

/** A party with its addresses and contact points. */
export const fetchParty = (partyId: string, unit?: string): Promise<Party> =>
  fetchRecord("party", { url: "parties/{partyId}?expand=addresses,contactPoints", headers: headersFor(unit) }, { partyId });

/** The user's own customer record: the company's, for whoever acts for one. */
export const fetchOwnParty = (how?: Pick<Request, "showMessage" | "selfLoader" | "mockedUrl">): Promise<Party> =>
  fetchRecord("party", { url: "me/party", ...how });

/** What that record calls him, or his company. */
export const fetchOwnName = async (how?: Pick<Request, "mockedUrl">): Promise<string> =>
  (await fetchOwnParty(how)).personalDetails.fullName;

/** A company that is linked to the user's own, or that one itself. The bank doesn't repeat by which number it was asked. */
export const fetchLinkedParty = async (partyId: string, how?: CallOptions): Promise<Party> => ({
  id: { value: partyId, displayValue: partyId },
  ...(await fetchRecord<Omit<Party, "id">, "me/party/relations/{partyId}">(
    "party",
    { url: "me/party/relations/{partyId}", ...how },
    { partyId },
  )),
});

/** How the bank reaches somebody. */
export interface Contacts {
  email?: string;
  phone?: string;
  mobile?: string;
}

export const contactsOf = ({ personalDetails: { email }, contacts: [, phone, mobile] = [] }: Party): Contacts => ({
  email,
  phone: phone?.phone?.number,
  mobile: mobile?.phone?.number,
});

/** How the bank reaches the user himself. Whoever acts for a company or the bank has contacts of his own, which stand in his record as a user. */
export async function fetchOwnContacts(): Promise<Contacts> {
  if (configuration.userSegment === "RETAIL") return contactsOf(await fetchOwnParty());
  const { userName: userId } = await fetchOwnUser();
  const { emailId, phoneNumber, mobileNumber } = await fetchUser(userId, { showMessage: false });
  return { email: emailId, phone: phoneNumber, mobile: mobileNumber };
}

interface PartyAddress<Address = PostalAddress> {
  type: "RES" | "PST" | "WRK" | (string & {});
  status?: "CURRENT" | "PAST";
  postalAddress: Address;
}

/** The addresses of a customer or of an applicant, whose lists the bank names apart; "me" are the user's own. */
export const fetchPartyAddresses = <Address = PostalAddress>(
  partyId: string,
  how?: CallOptions,
): Promise<readonly PartyAddress<Address>[]> => fetchOnlyList({ url: "parties/{partyId}/addresses", ...how }, { partyId });

/** Only in the United States products differ by the state. */
export const countryOfStates = "US";

/** Where the bank knows a customer to live: empty for whoever lives in another country, nothing where it has no present address. */
export async function fetchHomeState(partyId: string): Promise<string | undefined> {
  const addresses = await fetchPartyAddresses<{ country?: string; state?: string }>(partyId);
  const home = addresses.findLast(({ type, status }) => type === "RES" && status !== "PAST");
  if (!home) return undefined;
  const { state, country = countryOfStates } = home.postalAddress;
  return country === countryOfStates ? state : "";
}

/** Whether a customer may have said that he lives there. */
export async function livesIn(state: string, partyId: string): Promise<boolean> {
  const home = await fetchHomeState(partyId);
  return home === undefined || home === state;
}

interface Relation {
  relatedParty: Identifier;
  relatedPartyName: string;
}

export const fetchPartyRelations = (partyId: string): Promise<readonly Relation[]> =>
  fetchList("partyToPartyRelationship", { url: "parties/{partyId}/relations" }, { partyId });

/** Whether the user has proved his e-mail address: "N" where he hasn't. */
export const fetchUpdatedEmailDetails = (how?: CallOptions): Promise<{ verificationFlag?: "Y" | "N" }> =>
  baseService.fetch({ url: "updateemail/emailupdverdetails", version: "cz/v1", ...how });

/** The relations of the company for which somebody acts. The bank tells the parties' numbers alone: names stand in each one's own record. */
export async function fetchOwnRelations(): Promise<readonly Relation[]> {
  const relations = await fetchList<Pick<Relation, "relatedParty">>("partyToPartyRelationship", { url: "me/party/relations" });
  return Promise.all(
    relations.map(async ({ relatedParty }) => {
      const party = await unlessLate(() => fetchLinkedParty(relatedParty.value));
      return { relatedParty, relatedPartyName: party?.personalDetails.fullName ?? relatedParty.displayValue };
    }),
  );
}

/** Whose access a request is about: the address of a user's, and of a company's own, doesn't name the party. */
export async function accessSubjectOf({ partyId, userId, relatedPartyId }: Partial<AccessSubject>): Promise<AccessSubject> {
  const party = partyId ? undefined : userId ? (await fetchUser(userId)).partyId : (await fetchOwnParty()).id;
  return { partyId: partyId ?? party?.value ?? "", userId, relatedPartyId };
}
