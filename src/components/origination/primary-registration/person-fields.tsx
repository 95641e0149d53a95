/*
 * Draws the form fields for one person's details and turns the same details into rows for display.
 * Which questions appear depends on the asks list and on earlier answers: livesAbroad and
 * isForeigner make that decision for the fields, for personOf and for changeCitizenship, so the
 * screen and the cleaned-up data agree. The fields write straight into the person object, and
 * answers to questions that have since disappeared can stay there until personOf blanks them.
 * Anything that shows or stores a person should therefore go through personOf first, as personRows
 * does.
 */
import { observer } from "mobx-react-lite";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { addMonths, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { valueAsText } from "@/framework/elements/api/display/value";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import type { Readings } from "@/framework/elements/api/forms/flow";
import { nameRule } from "../person-name";
import type { PrimaryInfo } from "./model";
import { nls } from "./texts";

const { messages } = nls;

/** Details that only some steps and markets ask for. */
export type AskedOfPerson =
  "suffix" | "gender" | "maritalStatus" | "noOfDependants" | "permanentResidence" | "residentCountry" | "citizenshipStatus";

/**
 * These are functions, so nothing is requested when the module loads, only when a step calls them.
 * The keys matter as well: PersonLists is derived from them, and both PersonFields and personRows
 * pick their lists by these names.
 */
export const personLists = {
  salutations: () => enumeration("salutation"),
  genders: () => enumeration("gender"),
  maritalStatuses: () => enumeration("maritalStatus"),
  countries: () => enumeration("country"),
};

/**
 * The lists once loaded, under the same keys as the loaders. A loader added to personLists becomes
 * a required key here, so the compiler points out callers of personRows that don't pass it.
 */
export type PersonLists = { [Name in keyof typeof personLists]: readonly Enumerated[] };

/** True if the country of residence is asked for, as the person isn't a permanent resident. */
export const livesAbroad = ({ permanentResidence }: PrimaryInfo, asks: readonly AskedOfPerson[]): boolean =>
  permanentResidence === false && asks.includes("residentCountry");

/** True if the citizenship status is asked for. Only the United States have one, for citizens of other countries. */
export const isForeigner = ({ citizenship }: PrimaryInfo, asks: readonly AskedOfPerson[]): boolean =>
  !!citizenship && citizenship !== "US" && asks.includes("citizenshipStatus");

/** Returns the entries without the answers to questions that aren't asked any more. */
export const personOf = (person: PrimaryInfo, asks: readonly AskedOfPerson[]): PrimaryInfo => ({
  ...person,
  otherSalutation: person.salutation === "OTH" ? person.otherSalutation : "",
  residentCountry: livesAbroad(person, asks) ? person.residentCountry : "",
  citizenshipStatus: isForeigner(person, asks) ? person.citizenshipStatus : "",
});

/** The citizenship status of people who don't live here permanently. */
const visitor = "NON_RESIDENT_ALIEN";

/** Clears the citizenship status, as another citizenship was chosen, and resets the answers that depend on it. */
function changeCitizenship(person: PrimaryInfo, asks: readonly AskedOfPerson[], resident: boolean | null): void {
  // Expects person.citizenship to hold the new choice already. With the status asked for, a change
  // to "GB" empties both answers, as a foreigner has to give them anew. A change to "US" restores
  // the initial answer only if a status had been given or residence is still null; a citizen who
  // already answered true or false without a status keeps that answer. If the status isn't asked
  // for, neither branch runs and nothing changes.
  if (isForeigner(person, asks)) Object.assign(person, { citizenshipStatus: "", permanentResidence: null });
  else if (asks.includes("citizenshipStatus") && (person.citizenshipStatus || person.permanentResidence == null))
    Object.assign(person, { citizenshipStatus: "", permanentResidence: resident });
}

/** The requirements for applicants: to live in the country, and a minimum age in years. */
export interface Eligible {
  /**
   * In whole years. The entire object is also passed to format for the tooYoung message, so a text
   * can refer to this value by the name age.
   */
  age: number;
}

/**
 * Compares the dates as text, which works because ISO dates sort in calendar order; the birth date
 * must be in that format, too. For an age of 18, the limit is today minus 216 months. Someone born
 * exactly on that day is old enough, as only a later date counts as too young.
 */
const isTooYoung = (birthDate: string, { age }: Eligible): boolean => birthDate > addMonths(getDate("ISO_DATE"), -12 * age);

interface Props {
  /**
   * Changed in place by the fields and by changeCitizenship. It has to be the observable object
   * itself, as the observer components redraw when its properties change.
   */
  person: PrimaryInfo;
  /** True if the bank knows the person. The name and the birth date can't be changed then. */
  known?: boolean;
  /** If this is missing, anyone can apply. */
  eligible?: Eligible;
  /**
   * Salutation, name, birth date and citizenship are shown without being listed here. Only
   * membership counts; the order of the entries doesn't affect the order of the fields.
   */
  asks: readonly AskedOfPerson[];
  /** The initial answer of citizens to whether they are permanent residents. */
  resident?: boolean | null;
  /**
   * Readings of the lists, handed to the select fields as they are. personRows takes the plain
   * arrays instead.
   */
  lists: Readings<PersonLists>;
}

/**
 * Used only while the name can still be edited; for a known person, PersonFields shows read-only
 * values instead. The birth date's rule yields false if there is no requirement or the person is
 * old enough, and otherwise the message to show. Middle name and suffix may stay empty.
 */
const NameFields = observer(({ person, eligible, asks }: Pick<Props, "person" | "eligible" | "asks">) => (
  <>
    <TextField
      label={nls.firstName}
      maxLength={80}
      required={messages.firstName}
      rule={nameRule(messages.firstName)}
      {...field(person, "firstName")}
    />
    <TextField label={nls.middleName} maxLength={80} rule={nameRule(messages.middleName)} {...field(person, "middleName")} />
    <TextField
      label={nls.lastName}
      maxLength={80}
      required={messages.lastName}
      rule={nameRule(messages.lastName)}
      {...field(person, "lastName")}
    />
    {asks.includes("suffix") && <TextField label={nls.suffix} maxLength={10} {...field(person, "suffix")} />}
    <BirthDateField
      label={nls.dateOfBirth}
      required={messages.dob}
      invalid={messages.dob}
      rule={(date) => !!eligible && isTooYoung(date, eligible) && format(messages.tooYoung, eligible)}
      {...field(person, "birthDate")}
    />
  </>
));

/** Fields for the personal details of an applicant or of an add-on card's holder. */
export const PersonFields = observer(
  ({ person, known, eligible, asks, resident = null, lists: { salutations, genders, maritalStatuses, countries } }: Props) => (
    <>
      <SelectField label={nls.salutation} options={salutations} required={messages.salutation} describes {...field(person, "salutation")} />
      {person.salutation === "OTH" && (
        <TextField label={nls.others} maxLength={10} required={messages.others} {...field(person, "otherSalutation")} />
      )}
      {known ? (
        <>
          <ReadOnly label={nls.firstName} value={person.firstName} />
          <ReadOnly label={nls.lastName} value={person.lastName} />
          <ReadOnly label={nls.dateOfBirth} value={person.birthDate} />
        </>
      ) : (
        <NameFields person={person} eligible={eligible} asks={asks} />
      )}
      {asks.includes("gender") && <SelectField label={nls.gender} options={genders} hideIfEmpty {...field(person, "gender")} />}
      {asks.includes("maritalStatus") && (
        <SelectField
          label={nls.maritalStatus}
          options={maritalStatuses}
          required={messages.maritalStatus}
          describes
          {...field(person, "maritalStatus")}
        />
      )}
      {asks.includes("noOfDependants") && (
        <NumberField label={nls.noOfDependents} min={0} max={20} required={messages.dependents} {...field(person, "noOfDependants")} />
      )}
      <SelectField
        label={nls.countryOfCitizenship}
        options={countries}
        help={nls.citizenshipRequirement}
        required={messages.citizenship}
        hideIfEmpty
        {...field(person, "citizenship", () => changeCitizenship(person, asks, resident))}
      />
      {isForeigner(person, asks) && (
        <SelectField
          label={nls.citizenshipStatus}
          options={optionsOf(nls.citizenshipStatuses)}
          required={messages.citizenshipStatus}
          rule={(status) => !!eligible && status === visitor && messages.notResident}
          {...field(person, "citizenshipStatus", (status) => {
            // The status already answers the question about permanent residence for a visitor, so
            // it is set to false here and the question is hidden. That in turn makes livesAbroad
            // true if the country of residence is asked for. Any other status sets null, so that a
            // false left by the visitor status doesn't pass for the person's own answer.
            person.permanentResidence = status === visitor ? false : null;
          })}
        />
      )}
      {asks.includes("permanentResidence") && !(isForeigner(person, asks) && person.citizenshipStatus === visitor) && (
        <YesNo label={nls.isPermanentResident} required={false} {...field(person, "permanentResidence")} />
      )}
      {livesAbroad(person, asks) && (
        <SelectField
          label={nls.countryOfResidence}
          options={countries}
          required={messages.residentCountry}
          hideIfEmpty
          {...field(person, "residentCountry")}
        />
      )}
    </>
  ),
);

/** Returns the rows for the review. */
export function personRows(
  entered: PrimaryInfo,
  { salutations, genders, maritalStatuses, countries }: PersonLists,
  asks: readonly AskedOfPerson[],
): SectionedRows {
  // Without this step, leftovers would be displayed: if "OTH" with the text "Capt" was changed to
  // another salutation, the text is still in the entered data.
  const person = personOf(entered, asks);
  // After personOf, the free text is only filled for "OTH", so it can take precedence here. In the
  // other cases it is empty and the description of the code is used.
  const salutation = person.otherSalutation || valueAsText(person.salutation, { options: salutations });
  // Empty parts of the name are filtered out, so a missing middle name leaves no double space.
  // Details that aren't asked for leave false in the array instead of a row. The rows for
  // citizenship status and country of residence need no such check, because personOf has emptied
  // their values if they don't apply.
  return [
    {
      label: nls.name,
      value: [salutation, person.firstName, person.middleName, person.lastName, person.suffix].filter(Boolean).join(" "),
    },
    { label: nls.dateOfBirth, value: person.birthDate },
    asks.includes("gender") && { label: nls.gender, value: person.gender, options: genders },
    asks.includes("maritalStatus") && { label: nls.maritalStatus, value: person.maritalStatus, options: maritalStatuses },
    asks.includes("noOfDependants") && { label: nls.noOfDependents, value: person.noOfDependants },
    { label: nls.countryOfCitizenship, value: person.citizenship, options: countries },
    { label: nls.citizenshipStatus, value: person.citizenshipStatus, options: optionsOf(nls.citizenshipStatuses) },
    { label: nls.isPermanentResident, value: yesOrNo(person.permanentResidence) },
    { label: nls.countryOfResidence, value: person.residentCountry, options: countries },
  ];
}
