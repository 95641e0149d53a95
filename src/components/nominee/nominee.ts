import { observable, toJS } from "mobx";
import { addMonths, dayOf, getDate } from "@/base-models/dates";
import { restoreEmpty } from "@/base-models/left-out";
import { yesOrNo } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { acceptStored } from "@/framework/elements/api/fields/held";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { stateName } from "@/framework/elements/api/places/state-name";
import type { Guardian, Nominee, NomineeAddress, NomineeCodes } from "@/records/nominees";
import { nls } from "./add-edit-nominee.texts";

const newAddress = (country = ""): NomineeAddress => ({ country, state: "", city: "", zipCode: "", line1: "", line2: "", line3: "" });
const newGuardian = (country: string): Guardian => ({ name: "", address: newAddress(country) });

const nobody = (country?: string): Omit<Nominee, "accountId" | "accountType" | "accountModule"> => ({
  name: "",
  dateOfBirth: "",
  relation: "",
  minor: false,
  address: newAddress(country),
  phone: "",
  email: "",
  guardian: null,
});

/** Adds empty values for what the bank omits, as they are part of the request. */
function whole<One extends Omit<Nominee, "accountId">>(nominee: One): One {
  if (nominee.guardian) restoreEmpty(nominee.guardian, newGuardian(""));
  return restoreEmpty(nominee, nobody());
}

/** Returns a record for the fields of a nominee, either empty or with the data of an existing one. */
export const newNominee = (of: Partial<Nominee> = {}): Nominee =>
  observable(whole({ accountModule: "", ...nobody(), ...structuredClone(toJS(of)) }));

/** Clears the nominee, or copies that of another account. The nominee still belongs to the same account. */
export function replaceNominee(nominee: Nominee, by: Partial<Nominee> = {}, country?: string): void {
  const person = nobody(country);
  const common = Object.entries(structuredClone(toJS(by))).filter(([name]) => name in person);
  Object.assign(nominee, whole({ ...person, ...Object.fromEntries(common) }));
  acceptStored(nominee, by);
}

const adultAge = 18;

const isMinor = (dateOfBirth: string): boolean => dayOf(dateOfBirth) > addMonths(getDate("ISO_DATE"), -12 * adultAge);

/** Adds a guardian if the nominee is a minor, with the nominee's country as the initial one. Removes the guardian of an adult. */
export function birthChanged(nominee: Nominee): void {
  if (!nominee.dateOfBirth) return; // the date is empty while it's being typed
  nominee.minor = isMinor(nominee.dateOfBirth);
  if (!nominee.minor) nominee.guardian = null;
  else nominee.guardian ??= newGuardian(nominee.address.country);
}

const addressOf = (address: NomineeAddress, { countries }: NomineeCodes) =>
  addressLines({
    ...address,
    state: stateName(address.state, address.country),
    country: countries.find(({ code, value }) => [code, value].includes(address.country))?.description ?? address.country,
  });

const texts = nls.nomineeDetails;

/**
 * Returns the rows about a nominee and the guardian. `minor` contains the label for whether the nominee is a minor, and a heading above it,
 * if there is one.
 */
export function nomineeDetails(
  nominee: Nominee,
  codes: NomineeCodes,
  minor: { heading?: string; label: string } = { label: texts.minor },
): SectionedRows {
  const { guardian } = nominee;
  return [
    { label: texts.accountNumber, value: nominee.accountId },
    { label: texts.nomineeId, value: nominee.registrationNumber },
    { label: texts.name, value: nominee.name },
    { label: texts.dateOfBirth, value: nominee.dateOfBirth },
    { label: texts.relation, value: nominee.relation, options: codes.relations },
    { label: texts.address, value: addressOf(nominee.address, codes) },
    { label: texts.phone, value: nominee.phone },
    { label: texts.email, value: nominee.email },
    ...(minor.heading ? [{ heading: minor.heading }] : []),
    { label: minor.label, value: yesOrNo(nominee.minor) },
    ...(guardian
      ? [
          { label: texts.guardianName, value: guardian.name },
          { label: texts.guardianAddress, value: addressOf(guardian.address, codes) },
          { label: texts.guardianAge, value: guardian.age },
          { label: texts.guardianPhone, value: guardian.phone },
          { label: texts.guardianEmail, value: guardian.email },
          { label: texts.guardianRelation, value: guardian.relation, options: codes.relations },
        ]
      : []),
  ];
}

/** Returns the same rows, below a heading. */
export const nomineeRows = (...about: Parameters<typeof nomineeDetails>): SectionedRows => [
  { heading: texts.heading },
  ...nomineeDetails(...about),
];
