import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { omitEmpty } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { fetchCardAccount, fetchCardAccountNumber, needCardAccount, saveCardAccount } from "../card-account/model";
import { type ContactSettings, newAddress, newResidence, type Residence } from "../contact-info/contact";
import { type AddressRecord, contactEntryOf, contactRecord, fetchFirstHome, isPast, residenceOf } from "../contact-info/model";
import { newPrimaryInfo, type PrimaryInfo } from "../primary-registration/model";
import { type AskedOfPerson, personOf } from "../primary-registration/person-fields";
import type { StepContext } from "../step";

export interface CardAddonSettings extends ContactSettings {
  /** Details that card holders are asked for besides name, birth date and citizenship. */
  asks: readonly AskedOfPerson[];
  /** True if card holders are asked for a social security number. */
  ssn: boolean;
}

export type AskingHolders = StepContext<CardAddonSettings>;

/** A person who gets an add-on card. The applicant pays for it. */
export interface CardHolder {
  /** The holder's ID at the bank. Undefined until the holder is saved. */
  partyId?: Identifier;
  person: PrimaryInfo;
  ssn: string;
  /** True if the holder lives with the applicant. */
  sharesHome: boolean;
  residence: Residence;
  /** The previous home. Null unless the bank asks for it. */
  previous: Residence | null;
}

export interface Holders {
  wanted: boolean;
  list: CardHolder[];
}

interface HolderRecord {
  partyId?: Identifier;
  applicantDTO: { personalInfo: Partial<PrimaryInfo>; facilityId: string };
  submissionId: string;
  facilityId: string;
  identifications?: { type: string; id: string }[];
  partyAddresses: AddressRecord[];
}

export const newHolder = (about: AskingHolders, sharesHome: boolean): CardHolder => ({
  person: { ...newPrimaryInfo(), citizenship: newAddress(about).country, permanentResidence: true },
  ssn: "",
  sharesHome,
  residence: newResidence(about),
  previous: null,
});

const linesOf = ({ postalAddress }: AddressRecord) => addressLines(contactEntryOf(postalAddress)).join();

function holderOf(
  { partyId, applicantDTO: { personalInfo }, identifications, partyAddresses }: HolderRecord,
  about: AskingHolders,
  home?: AddressRecord,
): CardHolder {
  const present = partyAddresses.find((address) => !isPast(address))!;
  const previous = partyAddresses.find(isPast);
  const sharesHome = !present.stayingSince && !!home && linesOf(home) === linesOf(present);
  const empty = newHolder(about, sharesHome);
  return {
    partyId,
    person: { ...empty.person, permanentResidence: null, ...personalInfo },
    ssn: identifications?.[0]?.id ?? "",
    sharesHome,
    residence: sharesHome ? empty.residence : residenceOf(present, about),
    previous: previous ? residenceOf(previous, about) : null,
  };
}

function recordFor(
  { partyId, person, ssn, sharesHome, residence, previous }: CardHolder,
  about: AskingHolders,
  home?: AddressRecord,
): HolderRecord {
  const { submissionId, application, settings } = about;
  const { facilityId } = application;
  const { email, gender, maritalStatus, noOfDependants, ...asked } = personOf(person, settings.asks);
  const { otherSalutation, suffix, citizenshipStatus, ...usual } = asked;
  const personalInfo = { ...usual, ...omitEmpty({ otherSalutation, suffix, citizenshipStatus }) };
  const present =
    sharesHome && home ? { accomodationType: home.accomodationType, postalAddress: home.postalAddress } : contactRecord(residence, about);
  return {
    partyId,
    submissionId,
    facilityId,
    applicantDTO: { personalInfo, facilityId },
    ...(ssn && { identifications: [{ type: "SSN", id: ssn }] }),
    partyAddresses: [
      { type: "RES", status: "CURRENT", ...present },
      ...(previous && !sharesHome ? [{ type: "RES" as const, status: "PAST" as const, ...contactRecord(previous, about) }] : []),
    ],
  };
}

const url = "submissions/{submissionId}/creditCardApplications/addOnCards";

const readRecords = (about: StepContext): Promise<HolderRecord[] | undefined> =>
  fetchRecord("addOnCards", { url, optional: true, lists: ["partyAddresses"] }, about);

/** Reads the holders of add-on cards. Undefined if the applicant hasn't answered yet whether there are any. */
export async function fetchHolders(about: AskingHolders): Promise<Holders | undefined> {
  if (!(await fetchCardAccountNumber(about))) return undefined;
  const [addOnCards, home] = await Promise.all([readRecords(about), fetchFirstHome(about)]);
  return addOnCards && { wanted: addOnCards.length > 0, list: addOnCards.map((record) => holderOf(record, about, home)) };
}

async function keepRecords(addOnCards: readonly HolderRecord[], simulationId: string, about: StepContext): Promise<void> {
  const { application, submissionId } = about;
  const body = { addOnCards, simulationId, facilityId: application.facilityId };
  await baseService.update({ url, body }, { submissionId });
  runInAction(() => {
    application.cardHolders = addOnCards;
  });
}

/** Saves the whole list. Holders who are no longer in it get no card. */
export async function saveHolders(holders: Holders, about: AskingHolders): Promise<void> {
  const [simulationId, home] = [await needCardAccount(about), await fetchFirstHome(about)];
  const list = holders.wanted ? holders.list : [];
  await keepRecords(
    list.map((holder) => recordFor(holder, about, home)),
    simulationId,
    about,
  );
  // The IDs tell the bank that these are the same holders when they are sent again.
  const kept = list.some(({ partyId }) => !partyId) ? await unlessFailed(() => readRecords(about)) : undefined;
  runInAction(() => {
    holders.list = list.map((holder, at) => ({ ...holder, partyId: holder.partyId ?? kept?.[at]?.partyId }));
  });
}

/**
 * Runs `save`, which saves an applicant's address. If the first applicant for a credit card has moved, everything that goes to their home
 * follows: the card, and the add-on cards of people who live there, too.
 */
export async function keepHome(about: StepContext, save: () => Promise<unknown>): Promise<void> {
  const { application, applicant } = about;
  const concernsCard = application.productClassName === "CREDIT_CARD" && applicant === application.applicants[0];
  const account = concernsCard ? await fetchCardAccount(about) : undefined;
  const before = account && (await fetchFirstHome(about));
  await save();
  const home = before && (await fetchFirstHome(about));
  if (!home || linesOf(home) === linesOf(before)) return;
  const { accomodationType, postalAddress } = home;
  const addOnCards = await readRecords(about);
  const follow = (address: AddressRecord) =>
    !isPast(address) && !address.stayingSince && linesOf(address) === linesOf(before)
      ? { ...address, accomodationType, postalAddress }
      : address;
  const moved = addOnCards?.map((holder) => ({ ...holder, partyAddresses: holder.partyAddresses.map(follow) }));
  if (moved?.length) await keepRecords(moved, account!.simulationId, about);
  await saveCardAccount(account!, about);
}
