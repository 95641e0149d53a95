/*
 * Turns the entered account data into labelled rows for display. Small functions make the rows of
 * one entry, such as a nominee or an asset, and `openingSections` combines them with the single
 * values of the steps into the sections of the whole account. Codes aren't translated here: a row
 * carries its code together with the list of options that has the words. These lists come from the
 * view model, which is therefore passed along everywhere.
 */
import { format } from "@/base-models/formatters";
import type { Amount, EnteredAmount } from "@/base-models/values";
import { type Option, optionsOf } from "@/framework/elements/api/display/options";
import type { Row } from "@/framework/elements/api/display/rows";
import { stateName } from "@/framework/elements/api/places/state-name";
import { nls as review } from "../investment-account-review/texts";
import type { Asset, Investment, Liability, NewNominee, Relative, TaxResidency } from "./model";
import { additional, contact, fatca, nls, nomination, personal } from "./texts";
import type { AccountPart, OpeningViewModel } from "./view-model";

/**
 * Takes a whole reading and passes on its `value`, which may be undefined. The row then has its
 * code but no options to find the words in.
 */
const inWords = (label: string, value: string, { value: options }: { value?: readonly Option[] }): Row => ({ label, value, options });
/**
 * The check is for null and not for falsiness, so an amount of 0 is still given as an amount. With
 * nothing entered, the row's value is `false`.
 */
const inFigures = (label: string, { amount, currency }: EnteredAmount): Row => ({
  label,
  value: amount != null && ({ amount, currency } satisfies Amount),
});

/**
 * Takes the view model as its second parameter just for the relationships, like the other
 * functions for entries, so that all can be called in the same way.
 */
export const nomineeRows = (nominee: NewNominee, { relationships }: OpeningViewModel): Row[] => [
  { label: nomination.name, value: nominee.nomineeName },
  inWords(nomination.relation, nominee.relation, relationships),
  { label: nomination.birthDate, value: nominee.dateOfBirth },
  { label: nomination.taxId, value: nominee.taxId },
  { label: nomination.share, value: nominee.sharePercentage },
];

/**
 * The country and the document are codes with options, whereas the number is given as it was
 * entered.
 */
export const residencyRows = (residency: TaxResidency, { countries, documents }: OpeningViewModel): Row[] => [
  inWords(fatca.taxCountry, residency.taxResidenceCountry, countries),
  inWords(fatca.document, residency.taxIdentifierType, documents),
  { label: fatca.number, value: residency.taxIdentifier },
];

/**
 * The keys equal the names of the additional parts. `more` relies on this to derive the type of an
 * entry from the name of its part.
 */
export const additionalRows = {
  assets: ({ assetType, value }: Asset, { assetTypes }: OpeningViewModel): Row[] => [
    inWords(additional.assets.type, assetType, assetTypes),
    inFigures(additional.assets.value, value),
  ],
  // Two lists of options are involved: one for the type of liability, one for how often it is
  // repaid.
  liability: (one: Liability, { liabilityTypes, frequencies }: OpeningViewModel): Row[] => [
    inWords(additional.liability.type, one.liabilityType, liabilityTypes),
    inFigures(additional.liability.total, one.totalAmount),
    inFigures(additional.liability.due, one.balanceDue),
    inWords(additional.liability.frequency, one.repaymentFrequency, frequencies),
  ],
  investments: (one: Investment, { investmentTypes }: OpeningViewModel): Row[] => [
    inWords(additional.investments.type, one.investmentType, investmentTypes),
    { label: additional.investments.date, value: one.investmentDate },
    inFigures(additional.investments.value, one.marketValue),
  ],
  // Uses the same list of relationships as the nominees do.
  relatives: (one: Relative, { relationships }: OpeningViewModel): Row[] => [
    inWords(additional.relatives.type, one.relationship, relationships),
    { label: additional.relatives.name, value: one.name },
    { label: additional.relatives.age, value: one.age },
    { label: additional.relatives.dependent, value: one.dependent },
  ],
};

/** Returns the rows of a list's entries, each under a numbered heading. */
const numbered = <T>(entries: readonly T[], heading: (index: number) => string, rowsOf: (entry: T) => Row[]): Entries =>
  entries.flatMap((entry, at) => [{ heading: heading(at + 1) }, ...rowsOf(entry)]);

/**
 * Headings and rows share one flat list. A heading applies to the rows after it, up to the next
 * heading, so the order must be kept.
 */
type Entries = (Row | { heading: string })[];

/**
 * `part` has the type that the view model's `edit` accepts, so a section can name the place where
 * its data is changed.
 */
interface Section {
  part: AccountPart;
  heading: string;
  rows: Entries;
}

/** Returns everything that was entered, by the section in which it can be changed. */
export function openingSections(vm: OpeningViewModel): Section[] {
  const { personalDetails, identityInfo, contactDetails, addressDetails, nominees, fatcaDetails, additionalDetails } =
    vm.openInvestmentAccountData;
  // Both lists must have a first entry, even if its members are still empty. Further entries
  // wouldn't be shown.
  const [identity, address] = [identityInfo[0]!, addressDetails[0]!];
  // Splits the contacts by kind and leaves out what a contact lacks. Two contacts with the numbers
  // 9800000412 and 9800000499, the second with a null email, give two numbers and one email. The
  // names on the left must stay in the order of the members on the right.
  const [numbers, emails] = (["phoneNumber", "email"] as const).map((member) =>
    contactDetails.map((one) => one[member]).filter((value) => value != null),
  );
  // Builds the section for one additional list. `Name` ties the three arguments together, so that
  // entries of one part can't be combined with the rows of another that has a different shape. An
  // empty list gives a section with its heading and no rows, so it can still be opened for a first
  // entry.
  const more = <Name extends keyof typeof additionalRows>(
    part: Name,
    entries: readonly Parameters<(typeof additionalRows)[Name]>[0][],
    rowsOf: (entry: Parameters<(typeof additionalRows)[Name]>[0], vm: OpeningViewModel) => Row[],
  ): Section => ({
    part,
    heading: review[part],
    rows: numbered(
      entries,
      (index) => format(additional[part].entry, { index }),
      (entry) => rowsOf(entry, vm),
    ),
  });
  // The order is that of the steps, followed by the additional parts. All eight sections are
  // returned, whether or not something was entered. Tax residencies have no section of their own:
  // their numbered rows follow the other FATCA rows, since they are changed in the same step.
  return [
    {
      part: "personal",
      heading: nls.steps.personal,
      rows: [
        { label: personal.fullName, value: personalDetails.fullName },
        { label: personal.birthDate, value: personalDetails.birthDate },
        inWords(personal.gender, personalDetails.gender, vm.genders),
        inWords(personal.identificationType, identity.identificationType, vm.identificationTypes),
        { label: personal.identification, value: identity.value },
        { label: personal.taxId, value: identity.taxId },
        { label: personal.spouseName, value: personalDetails.spouseName },
        { label: personal.motherName, value: personalDetails.motherName },
      ],
    },
    {
      part: "contact",
      heading: nls.steps.contact,
      rows: [
        inWords(contact.country, address.country, vm.countries),
        { label: contact.state, value: stateName(address.state, address.country) },
        { label: contact.city, value: address.city },
        { label: contact.pin, value: address.pin },
        { label: contact.address1, value: address.address1 },
        { label: contact.address2, value: address.address2 },
        { label: contact.number, value: numbers },
        { label: contact.email, value: emails },
      ],
    },
    {
      part: "nomination",
      heading: nls.steps.nomination,
      rows: numbered(
        nominees,
        (nominee) => format(nomination.nominee, { nominee }),
        (nominee) => nomineeRows(nominee, vm),
      ),
    },
    {
      part: "fatca",
      heading: nls.steps.fatca,
      rows: [
        { label: fatca.addressType, value: fatcaDetails.addressType, options: optionsOf(fatca.addressTypes) },
        { label: fatca.nationality, value: fatcaDetails.nationality, options: optionsOf(fatca.nationalities) },
        inWords(fatca.countryOfBirth, fatcaDetails.countryOfBirth, vm.countries),
        { label: fatca.cityOfBirth, value: fatcaDetails.cityOfBirth },
        { label: fatca.pepStatus, value: fatcaDetails.pepStatus },
        inFigures(fatca.income, fatcaDetails.grossAnnualIncome),
        { label: fatca.occupation, value: fatcaDetails.occupation },
        { label: fatca.source, value: fatcaDetails.sourceOfWealth },
        { label: fatca.spouseName, value: fatcaDetails.spouseName },
        ...numbered(
          fatcaDetails.taxResidencyInfoDTO.nonDomesticTaxResidencyInfo,
          (index) => format(fatca.residency, { index }),
          (one) => residencyRows(one, vm),
        ),
      ],
    },
    more("assets", additionalDetails.assets, additionalRows.assets),
    more("liability", additionalDetails.liability, additionalRows.liability),
    more("investments", additionalDetails.investments, additionalRows.investments),
    more("relatives", additionalDetails.relatives, additionalRows.relatives),
  ];
}
