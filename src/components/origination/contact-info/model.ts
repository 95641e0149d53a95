import { runInAction } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { dayOf } from "@/base-models/dates";
import { FailedCall } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import { countryOfCode, diallingCodeOf } from "@/framework/elements/api/fields/mobile-number";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import type { ApplicationKeys } from "@/records/applications";
import { saveOtherDetails } from "../other-details";
import type { StepContext } from "../step";
import {
  type AskingContact,
  type Contact,
  emailOf,
  isLent,
  isRented,
  livesWithFirst,
  newAddress,
  newPhone,
  newResidence,
  type Phone,
  type Residence,
  shareHome,
  statedPrevious,
} from "./contact";

export interface PostalAddress extends Omit<AddressEntry, "zipCode" | "state" | "line2"> {
  state?: string;
  postalCode?: string;
  line2?: string;
}

/** The landlord's address. Depending on the market, the ZIP code is in `zipCode` or in `postalCode`. */
type LandlordAddress = PostalAddress & { zipCode?: string };

/** An address, as stored at the bank. */
export interface AddressRecord {
  type: "RES" | "PST";
  status?: "CURRENT" | "PAST";
  accomodationType?: string;
  stayingSince?: string;
  /** True if letters go to the home address. */
  sameAsCurrent?: boolean;
  postalAddress: PostalAddress;
  landlordName?: string;
  landlordPhoneNumber?: { number: string };
  landlordAddress?: LandlordAddress;
}

interface ContactRecord {
  contactId?: string;
  /** The type of phone number, or `PEM` for the e-mail address. Missing if the bank has no types of phone numbers. */
  contactType?: "HMO" | "HPH" | "WPH" | "PEM" | (string & {});
  phone?: { areaCode?: string; number: string };
  email?: string;
}

export const contactEntryOf = ({ postalCode = "", state = "", line2 = "", ...address }: PostalAddress): AddressEntry => ({
  country: address.country,
  city: address.city,
  line1: address.line1,
  state,
  line2,
  zipCode: postalCode,
});

export const postalAddressOf = ({ zipCode: postalCode, ...address }: AddressEntry): PostalAddress => ({ ...address, postalCode });

function landlordAddressOf({ zipCode, postalCode, ...address }: LandlordAddress): AddressEntry {
  return contactEntryOf({ ...address, postalCode: zipCode ?? postalCode });
}

export function residenceOf(record: AddressRecord, about: AskingContact): Residence {
  const { landlordAddress } = record;
  return {
    ...newResidence(about),
    address: contactEntryOf(record.postalAddress),
    accomodationType: record.accomodationType ?? "",
    stayingSince: record.stayingSince ?? "",
    landlord: {
      name: record.landlordName ?? "",
      phone: record.landlordPhoneNumber?.number ?? "",
      address: landlordAddress ? landlordAddressOf(landlordAddress) : newAddress(about),
    },
  };
}

export function contactRecord(residence: Residence, about: AskingContact): Omit<AddressRecord, "type"> {
  const { address, accomodationType, stayingSince, landlord } = residence;
  const { landlord: zip } = about.settings;
  const { zipCode, ...landlordAddress } = landlord.address;
  return {
    postalAddress: postalAddressOf(address),
    accomodationType: accomodationType || undefined,
    ...(stayingSince && { stayingSince }),
    ...(zip &&
      isRented(residence, about) && {
        landlordName: landlord.name,
        landlordPhoneNumber: { number: landlord.phone },
        landlordAddress: { ...landlordAddress, [zip]: zipCode },
      }),
  };
}

const addresses = "submissions/{submissionId}/applicants/{applicantId}/addresses";
const contacts = "submissions/{submissionId}/applicants/{applicantId}/contacts";

const fetchAddresses = (about: ApplicationKeys): Promise<AddressRecord[]> =>
  fetchList("partyAddressDTO", { url: addresses, optional: 404 }, about);
const fetchContacts = (about: ApplicationKeys): Promise<ContactRecord[]> =>
  fetchList("applicantContacts", { url: contacts, optional: 404 }, about);

export const isPast = ({ status }: AddressRecord) => status === "PAST";
/** Returns the present home. This is the last one in the list, as not every bank marks past ones. */
const residenceAmong = (records: AddressRecord[]) => records.findLast((record) => record.type === "RES" && !isPast(record));

/** Reads the first applicant's home. */
export async function fetchFirstHome({ submissionId, application }: StepContext): Promise<AddressRecord | undefined> {
  return residenceAmong(await fetchAddresses({ submissionId, applicantId: application.applicants[0]!.applicantId }));
}

/** Reads the first applicant's home for a co-applicant who lives there, too. Details that may differ are left empty. */
export async function fetchSharedHome(about: AskingContact): Promise<Residence | null> {
  const home = await fetchFirstHome(about);
  return home ? { ...residenceOf(home, about), accomodationType: "", stayingSince: "" } : null;
}

function phoneOf({ contactId, contactType = "", phone }: ContactRecord, { settings }: AskingContact): Phone {
  const country = countryOfCode(phone?.areaCode ?? "", settings.country) ?? settings.country;
  return { type: contactType, contactId, phone: { country, number: phone?.number ?? "" } };
}

export async function fetchContact(about: AskingContact): Promise<Partial<Contact> | undefined> {
  const costRead = isLent(about) ? about.settings.housingCost?.fetch(about) : undefined;
  const isFirst = about.applicant === about.application.applicants[0];
  const firstHomeRead = isFirst ? undefined : unlessFailed(() => fetchFirstHome(about));
  const [places, applicantContacts, cost, firstHome] = await Promise.all([
    fetchAddresses(about),
    fetchContacts(about),
    costRead,
    firstHomeRead,
  ]);
  if (!places.length && !applicantContacts.length) return undefined;
  const home = residenceAmong(places);
  const previous = places.find(isPast);
  const mailing = places.find(({ type }) => type === "PST");
  const phones = applicantContacts.filter(({ contactType }) => contactType !== "PEM").map((phone) => phoneOf(phone, about));
  const { phoneTypes } = about.settings;
  const isAsked = (phone: Phone) =>
    !phoneTypes || (phoneTypes.includes(phone.type) && phone === phones.find(({ type }) => type === phone.type));
  const [first, second] = phones.filter(isAsked);
  const other = first?.type === phoneTypes?.[1] ? 0 : 1;
  const residence = { ...(home ? residenceOf(home, about) : newResidence(about)), ...cost };
  const letters = mailing ? contactEntryOf(mailing.postalAddress) : residence.address;
  const email = applicantContacts.find(({ contactType }) => contactType === "PEM")?.email ?? null;
  const mailingSame = JSON.stringify(letters) === JSON.stringify(residence.address);
  return {
    residence,
    previous: previous ? residenceOf(previous, about) : null,
    shared: firstHome ? contactEntryOf(firstHome.postalAddress) : null,
    mailingSame,
    mailing: mailingSame ? newAddress(about) : letters,
    phones: [first ?? newPhone(about, 0, residence), second ?? newPhone(about, other, residence)],
    alternate: !!second,
    email: email === about.applicant.email ? null : email, // so that it follows changes of the personal details
  };
}

const digitsOf = ({ phone }: Phone): string => phone.number.replace(/\D/g, "");

/** True if both are the same phone: by type or, if it has none, by number. */
const isSamePhone = (phone: Phone, { contactType = "", phone: held }: ContactRecord): boolean =>
  contactType === phone.type && (!!contactType || held?.number === digitsOf(phone));

/** Saves the contact details. The addresses are sent first, as the bank may refuse them. */
export async function saveContact(contact: Contact, about: AskingContact): Promise<void> {
  const { application, applicant } = about;
  if (application.home && livesWithFirst(contact)) shareHome(contact, application.home);
  const { residence, mailing, mailingSame, phones, alternate } = contact;
  const previous = statedPrevious(contact);
  const present = { ...contactRecord(residence, about), sameAsCurrent: mailingSame };
  const applicantAddressDTOs = [
    // The previous home comes first, as the last address of a type counts when the list is read.
    ...(previous ? [{ type: "RES" as const, status: "PAST" as const, ...contactRecord(previous, about), sameAsCurrent: false }] : []),
    { type: "RES" as const, status: "CURRENT" as const, ...present },
    ...(about.settings.mailing
      ? [
          {
            type: "PST" as const,
            status: "CURRENT" as const,
            sameAsCurrent: mailingSame,
            accomodationType: present.accomodationType,
            postalAddress: mailingSame ? present.postalAddress : postalAddressOf(mailing),
          },
        ]
      : []),
  ];
  await baseService.add({ url: addresses, body: { applicantAddressDTOs }, repeatable: true }, about);
  if (applicant === application.applicants[0])
    runInAction(() => {
      application.home = { ...residence.address };
    });
  const contactDTOs = [
    ...phones.slice(0, alternate ? 2 : 1).map((phone) => ({
      contactId: phone.contactId,
      contactType: phone.type || undefined,
      phone: { areaCode: `+${diallingCodeOf(phone.phone)}`, number: digitsOf(phone) },
    })),
    { contactType: "PEM", email: emailOf(contact, about) },
  ];
  await baseService.add({ url: contacts, body: { contactDTOs }, repeatable: true }, about);
  const held = await unlessFailed(() => fetchContacts(about), []);
  // The IDs tell the bank that these are the same phones when they are sent again. If the list can't be read, the known IDs are kept.
  runInAction(() => {
    if (held.length) for (const phone of phones) phone.contactId = held.find((contact) => isSamePhone(phone, contact))?.contactId;
  });
  const { monthlyRent, paysMortgage, monthlyMortgage } = residence;
  const costs = { monthlyRent, monthlyMortgage: paysMortgage ? monthlyMortgage : null };
  if (isLent(about)) await about.settings.housingCost?.save(costs, about);
  if (about.settings.onlineAccess) await saveOtherDetails(about, { onlineAccessDTO: { value: emailOf(contact, about) } });
}

/** Lists the types of accommodation to choose from. The bank's staff maintain them. */
export const fetchAccommodationTypes = (): Promise<readonly Enumerated[]> => fetchOnlyList({ url: "accommodationTypes", optional: 404 });

/** The error code that means that the applicant has moved within the last two years, so that the bank also needs the previous address. */
const tooRecent = "PERN_OR_APCNT_CI_0003";

/**
 * Checks since when the applicant has lived at an address. The bank refuses the date if something is wrong with it, or if it also needs the
 * previous address.
 */
async function refusalOfStay(about: AskingContact, date: string) {
  try {
    await baseService.fetch(
      {
        url: "submissions/{submissionId}/applicants/{applicantId}/addresses/validateStayingSince",
        query: { stayingSince: dayOf(date).replaceAll("-", "") },
        optional: 404,
        showMessage: false,
        selfLoader: true,
      },
      about,
    );
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    if (about.settings.wantsPrevious) return { errorCode: tooRecent, errorMessage: "" };
    const refusal = error.serverMessage.validationError?.[0];
    if (!refusal) throw error;
    return refusal;
  }
}

/** Returns an empty home. In some markets, it starts with the same country and state. */
export function otherHome({ address: { country, state } }: Residence, about: AskingContact): Residence {
  const other = newResidence(about);
  return about.settings.keepsPrevious ? { ...other, address: { ...other.address, country, state } } : other;
}

/**
 * Checks since when a person has lived at an address, and returns an error if the bank refuses the date. If they have moved recently, the
 * previous home is asked for, until the bank no longer needs it.
 */
export async function checkStay(
  resident: Pick<Contact, "residence" | "previous"> & Partial<Contact>,
  about: AskingContact,
  date: string,
): Promise<string | undefined> {
  const { keepsPrevious, emptiesPrevious } = about.settings;
  const { stayingSince } = resident.residence;
  const refusal = await refusalOfStay(about, date);
  // The date was changed in the meantime, and the new one has a check of its own.
  if (resident.residence.stayingSince !== stayingSince) return;
  if (!refusal && (keepsPrevious || emptiesPrevious)) resident.previousSpared = true;
  if (!refusal && !keepsPrevious) resident.previous = emptiesPrevious && resident.previous ? otherHome(resident.residence, about) : null;
  if (refusal?.errorCode !== tooRecent) return refusal?.errorMessage;
  if (keepsPrevious || emptiesPrevious) resident.previousSpared = false;
  resident.previous ??= otherHome(resident.residence, about);
}
