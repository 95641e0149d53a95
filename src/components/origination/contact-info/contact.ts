import { action } from "mobx";
import type { ComponentType } from "react";
import type { DateFieldProps } from "@/framework/elements/api/fields/date-field";
import type { MobileNumber } from "@/framework/elements/api/fields/mobile-number";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import type { StepContext } from "../step";

export interface ContactSettings {
  /** Where most applicants live. */
  country: string;
  /** Nobody can live anywhere else. */
  countryFixed: boolean;
  /** Addresses begin there. */
  countryPreset: boolean;
  /** Whether addresses name a state. */
  state: boolean;
  /** Asks since when somebody lives at the address; null where nobody wants to know. */
  Since: ComponentType<DateFieldProps> | null;
  /** Whether letters may go to another address. */
  mailing: boolean;
  /** Whether another address for them begins in the state where the applicant lives. */
  mailingInState: boolean;
  /** Whether the bank wants to know, where it lends money, from whom a home is rented, and what it calls the landlord's ZIP code. */
  landlord: false | "postalCode" | "zipCode";
  /** Where rent and mortgage are kept, which are asked for where the bank lends money; null where they aren't. */
  housingCost: HousingCost | null;
  /** Which telephones are asked for, the second one if there is any; null where the applicant chooses. */
  phoneTypes: readonly [string, string] | null;
  /** The e-mail address is entered twice. */
  emailTwice: boolean;
  /** The e-mail address also opens the online access. */
  onlineAccess: boolean;
  /** Another home, such as the previous one, begins in the same state, and what was entered of that stays once the bank does without it. */
  keepsPrevious: boolean;
  /** The section for the previous home stays, emptied, once the bank does without it. */
  emptiesPrevious: boolean;
  /** Unless the bank finds nothing against the day since when somebody lives there, it wants the previous home. Else it says so by a code. */
  wantsPrevious: boolean;
}

/** The bank keeps apart from a home's address what that costs by the month. */
export interface HousingCost {
  fetch: (about: AskingContact) => Promise<Pick<Residence, Cost | "paysMortgage">>;
  save: (costs: Pick<Residence, Cost>, about: AskingContact) => Promise<unknown>;
}

export type Cost = "monthlyRent" | "monthlyMortgage";

/** Somewhere an applicant lives or has lived. */
export interface Residence {
  address: AddressEntry;
  accomodationType: string;
  stayingSince: string;
  landlord: { name: string; phone: string; address: AddressEntry };
  monthlyRent: number | null;
  paysMortgage: boolean;
  monthlyMortgage: number | null;
}

export interface Phone {
  type: string;
  contactId?: string;
  phone: MobileNumber;
}

export interface Contact {
  residence: Residence;
  /** Only while the bank asks for it. */
  previous: Residence | null;
  /** The address before was asked for, and isn't needed any more. */
  previousSpared: boolean;
  /** The first applicant's address, as it was when a second one took it over or was read. */
  shared: AddressEntry | null;
  mailingSame: boolean;
  mailing: AddressEntry;
  phones: [Phone, Phone];
  alternate: boolean;
  /** Until it is entered, the one among the applicant's particulars. */
  email: string | null;
}

export type AskingContact = StepContext<ContactSettings>;

export const newAddress = ({ settings: { country, countryFixed, countryPreset }, application }: AskingContact): AddressEntry => ({
  country: countryFixed || countryPreset ? country : "",
  state: countryFixed ? application.state : "",
  city: "",
  zipCode: "",
  line1: "",
  line2: "",
});

/** He lives in the country where he lets a home, as long as nobody says otherwise. */
const newLandlord = (about: AskingContact, country = ""): Residence["landlord"] => {
  const address = newAddress(about);
  return { name: "", phone: "", address: { ...address, country: address.country || country } };
};

export const newResidence = (about: AskingContact): Residence => ({
  address: newAddress(about),
  accomodationType: "",
  stayingSince: "",
  landlord: newLandlord(about),
  monthlyRent: null,
  paysMortgage: false,
  monthlyMortgage: null,
});

/** Whoever lives somewhere has a telephone there, as long as he hasn't said otherwise. */
export const phoneCountry = ({ address }: Pick<Residence, "address">, { settings }: AskingContact): string =>
  address.country || settings.country;

export const newPhone = (about: AskingContact, at: 0 | 1, residence: Residence): Phone => ({
  type: about.settings.phoneTypes?.[at] ?? "",
  phone: { country: phoneCountry(residence, about), number: "" },
});

/** Where products differ by the state, it was chosen before. */
const newHomeAddress = (about: AskingContact): AddressEntry => {
  const { state } = about.application;
  return { ...newAddress(about), ...(state && { country: about.settings.country, state }) };
};

export function newContact(about: AskingContact): Contact {
  const residence = { ...newResidence(about), address: newHomeAddress(about) };
  return {
    residence,
    previous: null,
    previousSpared: false,
    shared: null,
    mailingSame: true,
    mailing: newAddress(about),
    phones: [newPhone(about, 0, residence), newPhone(about, 1, residence)],
    alternate: false,
    email: null,
  };
}

/** The previous address, unless it was left empty once it could be. */
export const statedPrevious = ({ previous, previousSpared }: Contact): Residence | null =>
  previousSpared && !previous?.address.line1 ? null : previous;

/** What was entered of another mailing address goes with it. */
export function beginMailing(contact: Contact, about: AskingContact): void {
  contact.mailing = { ...newAddress(about), state: about.settings.mailingInState ? contact.residence.address.state : "" };
}

/** A second applicant lives with the first until he enters another address. */
export const livesWithFirst = ({ shared, residence }: Contact): boolean =>
  !!shared && JSON.stringify(shared) === JSON.stringify(residence.address);

/** Takes the first applicant's address over. */
export const shareHome = action((contact: Contact, address: AddressEntry) => {
  contact.residence.address = { ...address };
  contact.shared = { ...address };
});

/** Whoever lends money wants to know what a home costs, and from whom it is rented. */
export const isLent = ({ application: { productClassName }, settings }: AskingContact) =>
  !!(settings.landlord || settings.housingCost) && ["LOANS", "CREDIT_CARD"].includes(productClassName);

export const isRented = ({ accomodationType }: Residence, about: AskingContact): boolean =>
  isLent(about) && ["REN", "LEA"].includes(accomodationType);

export const mayHaveMortgage = (residence: Residence, about: AskingContact): boolean =>
  isLent(about) && !!residence.accomodationType && !isRented(residence, about);

/** Another kind of home has another landlord. */
export function newHome(residence: Residence, about: AskingContact): void {
  const landlord = newLandlord(about, residence.address.country);
  Object.assign(residence, { landlord, monthlyRent: null, paysMortgage: false, monthlyMortgage: null });
}

export const emailOf = ({ email }: Contact, { applicant }: StepContext): string => email ?? applicant.email;
