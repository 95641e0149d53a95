/*
 * Defines the application for an investment account and carries it from an empty form to the
 * bank's service. `newInvestmentAccount` creates the record, `fillIn` adds what the bank already
 * knows, the form edits it, and `createInvestmentAccount` sends it. During editing a missing text
 * is an empty string, which the fields can bind to. It becomes null only in the copy that is sent.
 */
import { toJS } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { emptyToNull } from "@/base-models/left-out";
import { localCurrency } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { EnteredAmount, Identifier } from "@/base-models/values";
import { stateName, statesOf } from "@/framework/elements/api/places/state-name";
import type { ListedNominee } from "@/records/nominees";
import { contactsOf, type Party } from "@/records/parties";

export interface NewNominee {
  nomineeName: string;
  relation: string;
  dateOfBirth: string;
  taxId: string;
  /**
   * Null while no share is entered. The shares of all nominees together have to make 100, which is
   * checked in `NominationDetails` and not here.
   */
  sharePercentage: number | null;
}

/** True if nothing was entered about a nominee, apart from the share. */
export const isUnnamed = ({ nomineeName, relation, dateOfBirth, taxId }: NewNominee): boolean =>
  ![nomineeName, relation, dateOfBirth, taxId].some(Boolean);

export interface TaxResidency {
  taxResidenceCountry: string;
  taxIdentifierType: string;
  taxIdentifier: string;
}

export interface Asset {
  assetType: string;
  value: EnteredAmount;
}

export interface Liability {
  liabilityType: string;
  totalAmount: EnteredAmount;
  balanceDue: EnteredAmount;
  repaymentFrequency: string;
}

export interface Investment {
  investmentType: string;
  investmentDate: string;
  marketValue: EnteredAmount;
}

export interface Relative {
  relationship: string;
  name: string;
  age: number | null;
  dependent: "Yes" | "No";
}

/**
 * A function, so that each application gets an address object of its own to edit.
 */
const address = () => ({ country: "", state: "", city: "", pin: "", address1: "", address2: "" });

/** Returns an empty application for an investment account. Further phone numbers and email addresses follow the first contact. */
export const newInvestmentAccount = () => ({
  personalDetails: { birthDate: "", gender: "", maritalStatus: "", fullName: "", spouseName: "", motherName: "" },
  identityInfo: [{ value: "", taxId: "", partyId: "", identificationType: "" }],
  contactDetails: [{ contactType: "HPH", phoneNumber: "", email: "" }] as {
    contactType: string;
    /**
     * Null if this contact holds no phone number at all, as opposed to an empty one that is still
     * to be entered. The same goes for `email`.
     */
    phoneNumber: string | null;
    email: string | null;
  }[],
  addressDetails: [address()],
  nominees: [] as NewNominee[],
  fatcaDetails: {
    addressType: "" as "" | "PERMANENT" | "RESIDENTIAL" | "OTHER",
    nationality: "" as "" | "DOMESTIC" | "OTHER",
    countryOfBirth: "",
    cityOfBirth: "",
    pepStatus: "",
    grossAnnualIncome: { amount: null, currency: localCurrency() } as EnteredAmount,
    occupation: "",
    sourceOfWealth: "",
    spouseName: "",
    taxResidencyInfoDTO: { nonDomesticTaxResidencyInfo: [] as TaxResidency[] },
  },
  additionalDetails: {
    assets: [] as Asset[],
    liability: [] as Liability[],
    investments: [] as Investment[],
    relatives: [] as Relative[],
  },
});

/**
 * Derived from the function, so the defaults and the type can't drift apart. The casts in it are
 * needed because a bare `""` or `[]` would give too wide or too narrow a type.
 */
export type NewInvestmentAccount = ReturnType<typeof newInvestmentAccount>;

/** Fills in the data that the bank has about the customer. */
export async function fillIn(record: NewInvestmentAccount, party: Party): Promise<void> {
  const { id, personalDetails, addresses } = party;
  const { fullName, birthDate, maritalStatus, pepStatus } = personalDetails;
  const { email, phone, mobile } = contactsOf(party);
  // Gender and the names of the spouse and mother aren't touched, so they stay empty for the
  // customer to enter.
  Object.assign(record.personalDetails, { fullName, birthDate: birthDate ?? "", maritalStatus: maritalStatus ?? "" });
  record.identityInfo[0]!.partyId = id.value ?? "";
  // The mobile number wins over the other phone number. `??` falls back only on null or undefined:
  // without a mobile number and with phone "123456", the field shows "123456".
  Object.assign(record.contactDetails[0]!, { phoneNumber: mobile ?? phone ?? "", email: email ?? "" });
  record.fatcaDetails.pepStatus = pepStatus ?? "";
  const postal = addresses?.[0]?.postalAddress;
  // Without a postal address the empty address stays as it is. Everything that doesn't depend on
  // it has to be filled in above this line.
  if (!postal) return;
  const { line1, line2, zipCode, city, state, country = "" } = postal;
  await statesOf(country); // loads the names of the states: the field shows the name, and the customer may enter another one
  const place = { pin: zipCode, city, state: stateName(state ?? "", country), country };
  Object.assign(record.addressDetails[0]!, { address1: line1, address2: line2 ?? "", ...place });
}

/**
 * Looks only at the first dictionary entry and takes the first pair whose name ends in
 * ".accountid", such as "nominee.accountid". The result is undefined if any link of that chain is
 * absent.
 */
export const accountNumberOf = ({ dictionaryArray }: ListedNominee): string | undefined =>
  dictionaryArray?.[0]?.nameValuePairDTOArray?.find(({ genericName }) => genericName?.endsWith(".accountid"))?.value;

/** The response, with the number of the new account. */
interface Opened extends Answer {
  investmentAccountDTO?: { accountId: Identifier };
}

/** Opens an investment account. Values that weren't entered are null, and relationships are sent both as a code and as a text. */
export function createInvestmentAccount(record: NewInvestmentAccount, relationships: readonly Enumerated[] = []): Promise<Opened> {
  // `toJS` makes a plain copy, so the observable record behind the form stays unchanged if the
  // request fails. The three parts taken out here are rebuilt below, and the others are sent as
  // they are.
  const { addressDetails, nominees, additionalDetails, ...data } = emptyToNull(toJS(record));
  // The first contact supplies the phone number and email address that are repeated in each
  // address. The default covers an empty list of contacts.
  const [{ phoneNumber, email } = { phoneNumber: null, email: null }] = data.contactDetails;
  // Turns a code into its description: with `{ code: "A", description: "Aunt" }` in the list, "A"
  // gives "Aunt". An unknown code gives null, and so does any code if no relationships were
  // passed.
  const inWords = (relation: string | null) => relationships.find(({ code }) => code === relation)?.description ?? null;
  return baseService.add({
    url: "accounts/investmentAccounts",
    body: {
      ...data,
      addressDetails: addressDetails.map((one) => ({ ...one, email, mobileNumber: phoneNumber })),
      nominees: nominees.map((one) => ({ ...one, temp_nomrelationship: inWords(one.relation) })),
      additionalDetails: {
        ...additionalDetails,
        assets: additionalDetails.assets.map((one) => ({ ...one, assetRequired: true })),
        relatives: additionalDetails.relatives.map((one) => ({
          ...one,
          relativeRequired: true,
          temp_invRelationship: inWords(one.relationship),
        })),
      },
    },
  });
}
