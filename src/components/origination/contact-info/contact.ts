import { action } from "mobx";
import type { ComponentType } from "react";
import type { DateFieldProps } from "@/framework/elements/api/fields/date-field";
import type { MobileNumber } from "@/framework/elements/api/fields/mobile-number";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import type { StepContext } from "../step";

export interface ContactSettings {
  /** The country where most applicants live. */
  country: string;
  /** True if applicants can't live in any other country. */
  countryFixed: boolean;
  /** True if new addresses start with this country. */
  countryPreset: boolean;
  /** True if addresses have a state. */
  state: boolean;
  /** The field that asks since when a person has lived at an address. Null if this isn't asked. */
  Since: ComponentType<DateFieldProps> | null;
  /** True if letters can go to another address. */
  mailing: boolean;
  /** True if a separate mailing address starts with the applicant's state of residence. */
  mailingInState: boolean;
  /**
   * Name of the member for the landlord's ZIP code. False if the landlord isn't asked for. This is only asked for loans and credit cards.
   */
  landlord: false | "postalCode" | "zipCode";
  /** Reads and saves rent and mortgage, which are asked for loans and credit cards. Null if they aren't asked for. */
  housingCost: HousingCost | null;
  /** Types of the first phone number and of the optional second one. Null if the applicant chooses them. */
  phoneTypes: readonly [string, string] | null;
  /** True if the e-mail address has to be entered twice. */
  emailTwice: boolean;
  /** True if the e-mail address is also used for online access. */
  onlineAccess: boolean;
  /**
   * True if another home, such as the previous one, starts with the same country and state. The entries for the previous home are then
   * kept, even if the bank no longer needs them.
   */
  keepsPrevious: boolean;
  /** True if the section for the previous home stays, but is cleared, once the bank no longer needs it. */
  emptiesPrevious: boolean;
  /**
   * True if the previous home is needed whenever the bank refuses the date since when the person has lived at the address. Otherwise, only
   * one error code means this.
   */
  wantsPrevious: boolean;
}

/** Reads and saves the monthly costs of a home, which the bank stores separately from the address. */
export interface HousingCost {
  fetch: (about: AskingContact) => Promise<Pick<Residence, Cost | "paysMortgage">>;
  save: (costs: Pick<Residence, Cost>, about: AskingContact) => Promise<unknown>;
}

export type Cost = "monthlyRent" | "monthlyMortgage";

/** A home where a person lives or has lived. */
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
  /** The previous home. Null if it isn't asked for. */
  previous: Residence | null;
  /** True if the bank doesn't need the previous home, so that its fields are optional. */
  previousSpared: boolean;
  /** The first applicant's address when it was last read, or when a co-applicant copied it. */
  shared: AddressEntry | null;
  mailingSame: boolean;
  mailing: AddressEntry;
  phones: [Phone, Phone];
  alternate: boolean;
  /** Null until an address is entered here. Until then, the one from the applicant's personal details is used. */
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

/** Returns an empty landlord. The address starts with the market's country or, if there is none, that of the rented home. */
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

/** Returns the country whose dialling code a phone number starts with: that of the home or, if it isn't known, the market's. */
export const phoneCountry = ({ address }: Pick<Residence, "address">, { settings }: AskingContact): string =>
  address.country || settings.country;

export const newPhone = (about: AskingContact, at: 0 | 1, residence: Residence): Phone => ({
  type: about.settings.phoneTypes?.[at] ?? "",
  phone: { country: phoneCountry(residence, about), number: "" },
});

/**
 * Returns an empty home address. If the applicant has already chosen a state, because the products depend on it, the address starts there.
 */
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

/** Returns the previous home. Null if there is none, or if it's optional and was left empty. */
export const statedPrevious = ({ previous, previousSpared }: Contact): Residence | null =>
  previousSpared && !previous?.address.line1 ? null : previous;

/** Clears the separate mailing address. */
export function beginMailing(contact: Contact, about: AskingContact): void {
  contact.mailing = { ...newAddress(about), state: about.settings.mailingInState ? contact.residence.address.state : "" };
}

/** True if a co-applicant's address is still the first applicant's. */
export const livesWithFirst = ({ shared, residence }: Contact): boolean =>
  !!shared && JSON.stringify(shared) === JSON.stringify(residence.address);

/** Copies the first applicant's address. */
export const shareHome = action((contact: Contact, address: AddressEntry) => {
  contact.residence.address = { ...address };
  contact.shared = { ...address };
});

/** True if the costs of a home or its landlord may be asked for, as the bank lends money. */
export const isLent = ({ application: { productClassName }, settings }: AskingContact) =>
  !!(settings.landlord || settings.housingCost) && ["LOANS", "CREDIT_CARD"].includes(productClassName);

export const isRented = ({ accomodationType }: Residence, about: AskingContact): boolean =>
  isLent(about) && ["REN", "LEA"].includes(accomodationType);

export const mayHaveMortgage = (residence: Residence, about: AskingContact): boolean =>
  isLent(about) && !!residence.accomodationType && !isRented(residence, about);

/** Clears the landlord and the costs, as another type of accommodation was chosen. */
export function newHome(residence: Residence, about: AskingContact): void {
  const landlord = newLandlord(about, residence.address.country);
  Object.assign(residence, { landlord, monthlyRent: null, paysMortgage: false, monthlyMortgage: null });
}

export const emailOf = ({ email }: Contact, { applicant }: StepContext): string => email ?? applicant.email;
