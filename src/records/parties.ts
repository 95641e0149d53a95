import { unlessFailed } from "@/base-models/calls/unless-failed";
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
    /** The customer's status as a politically exposed person (PEP), who holds a public office or is close to someone who does. */
    pepStatus?: string;
  };
  identifications?: { type: string; id: string }[];
  /** Only returned for a single party. */
  addresses?: { type: "RES" | "PST" | "WRK" | (string & {}); postalAddress: PostalAddress }[];
  /** Only for the user's own party. The second entry contains the phone number, the third the mobile number. */
  contacts?: { phone?: { number?: string } }[];
  contactPoints?: { contactType: string; email?: string; phone?: { areaCode: string; number: string } }[];
}

/** Returns the headers for reading a party in another business unit. Without a unit, the user's own is used. */
const headersFor = (unit?: string) => (unit ? { "X-Target-Unit": unit } : undefined);

/** Searches parties by ID, by name or by both. */
export const fetchParties = (partyId: string, fullName: string, unit?: string): Promise<readonly Party[]> =>
  fetchList("parties", { url: "parties", query: { partyId: partyId || undefined, fullName }, headers: headersFor(unit) });

/**
 * Returns the key that the bank's lists use for the customer with this number. Empty if no number was entered, undefined if there is no
 * such customer.
 */
export async function findPartyKey(number: string): Promise<string | undefined> {
  const typed = number.trim();
  return typed && (await fetchParties(typed, ""))[0]?.id.value;
}

/** A party with its addresses and contact points. */
export const fetchParty = (partyId: string, unit?: string): Promise<Party> =>
  fetchRecord("party", { url: "parties/{partyId}?expand=addresses,contactPoints", headers: headersFor(unit) }, { partyId });

/** Reads the user's own customer record or, for a company's user, that of the company. */
export const fetchOwnParty = (how?: Pick<Request, "showMessage" | "selfLoader" | "mockedUrl">): Promise<Party> =>
  fetchRecord("party", { url: "me/party", ...how });

/** Returns the full name of the user as a customer, or that of the user's company. */
export const fetchOwnName = async (how?: Pick<Request, "mockedUrl">): Promise<string> =>
  (await fetchOwnParty(how)).personalDetails.fullName;

/** Reads a company that is linked to the user's own, or the user's own company. The response needn't repeat the ID. */
export const fetchLinkedParty = async (partyId: string, how?: CallOptions): Promise<Party> => ({
  id: { value: partyId, displayValue: partyId },
  ...(await fetchRecord<Omit<Party, "id">, "me/party/relations/{partyId}">(
    "party",
    { url: "me/party/relations/{partyId}", ...how },
    { partyId },
  )),
});

/** The contact details of a user or customer. */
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

/**
 * Reads the contact details of the signed-in user. For companies' users and the bank's staff, they are in the user's record, not in a
 * customer record.
 */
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

/**
 * Reads the addresses of a customer or applicant. The name of the list in the response differs between the two. Pass `me` for the user's
 * own addresses.
 */
export const fetchPartyAddresses = <Address = PostalAddress>(
  partyId: string,
  how?: CallOptions,
): Promise<readonly PartyAddress<Address>[]> => fetchOnlyList({ url: "parties/{partyId}/addresses", ...how }, { partyId });

/** The only country in which products differ by state. */
export const countryOfStates = "US";

/**
 * Returns the state of a customer's home address. Empty if the customer lives in another country, undefined if the bank has no current home
 * address.
 */
export async function fetchHomeState(partyId: string): Promise<string | undefined> {
  const addresses = await fetchPartyAddresses<{ country?: string; state?: string }>(partyId);
  const home = addresses.findLast(({ type, status }) => type === "RES" && status !== "PAST");
  if (!home) return undefined;
  const { state, country = countryOfStates } = home.postalAddress;
  return country === countryOfStates ? state : "";
}

/** True if a customer lives in this state, or if the bank has no current home address. */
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

/** Reads whether the user has verified the email address. `N` if not. */
export const fetchUpdatedEmailDetails = (how?: CallOptions): Promise<{ verificationFlag?: "Y" | "N" }> =>
  baseService.fetch({ url: "updateemail/emailupdverdetails", version: "cz/v1", ...how });

/**
 * Lists the companies that are linked to the user's own. The response only contains their IDs; each company's name is read from its own
 * record.
 */
export async function fetchOwnRelations(): Promise<readonly Relation[]> {
  const relations = await fetchList<Pick<Relation, "relatedParty">>("partyToPartyRelationship", { url: "me/party/relations" });
  return Promise.all(
    relations.map(async ({ relatedParty }) => {
      const party = await unlessFailed(() => fetchLinkedParty(relatedParty.value));
      return { relatedParty, relatedPartyName: party?.personalDetails.fullName ?? relatedParty.displayValue };
    }),
  );
}

/**
 * Completes the subject of a request for access with its party. The addresses for a user's access and for a company's own don't contain it.
 */
export async function accessSubjectOf({ partyId, userId, relatedPartyId }: Partial<AccessSubject>): Promise<AccessSubject> {
  const party = partyId ? undefined : userId ? (await fetchUser(userId)).partyId : (await fetchOwnParty()).id;
  return { partyId: partyId ?? party?.value ?? "", userId, relatedPartyId };
}
