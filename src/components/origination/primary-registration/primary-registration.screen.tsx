import { getDate } from "@/framework/base-models/dates";
import { enumeration } from "@/framework/elements/api/calls/enumeration";
import { textOf } from "@/framework/elements/api/display/value";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { yesOrNo } from "../answers";
import { nameRule } from "../person-name";
import { type About, step } from "../step";
import { fetchPrimaryInfo, newPrimaryInfo, type PrimaryInfo, savePrimaryInfo } from "./model";
import { nls } from "./texts";

interface Settings {
  heading?: string;
  /** What is asked beside salutation, name, birth date, citizenship and e-mail address. */
  asks: readonly ("suffix" | "gender" | "maritalStatus" | "noOfDependants" | "permanentResidence" | "residentCountry")[];
  /** What is taken of somebody who hasn't said so. */
  resident: boolean | null;
}

const { messages } = nls;
/** Where somebody lives who isn't a permanent resident. */
const livesAbroad = ({ permanentResidence }: PrimaryInfo, { settings }: About<Settings>) =>
  permanentResidence === false && settings.asks.includes("residentCountry");

/** Who applies. */
export default step({
  settings: { asks: ["suffix", "gender", "maritalStatus", "noOfDependants", "permanentResidence"], resident: null } as Settings,
  lists: {
    salutations: () => enumeration("salutation"),
    genders: () => enumeration("gender"),
    maritalStatuses: () => enumeration("maritalStatus"),
    countries: () => enumeration("country"),
  },
  start: ({ settings }): PrimaryInfo => ({ ...newPrimaryInfo(), permanentResidence: settings.resident }),
  read: fetchPrimaryInfo,
  complete: (person, about) => {
    const { asks } = about.settings;
    const { salutation, citizenship, email, maritalStatus, noOfDependants, residentCountry } = person;
    return (
      !!(salutation && citizenship && email) &&
      (!!maritalStatus || !asks.includes("maritalStatus")) &&
      (noOfDependants !== null || !asks.includes("noOfDependants")) &&
      (!!residentCountry || !livesAbroad(person, about))
    );
  },
  fields: (person, about, { salutations, genders, maritalStatuses, countries }) => {
    const { heading, asks } = about.settings;
    return (
      <FormSection heading={heading} help={nls.infoPrivate}>
        <SelectField label={nls.salutation} options={salutations} required={messages.salutation} {...field(person, "salutation")} />
        {person.salutation === "OTH" && (
          <TextField label={nls.others} maxLength={10} required={messages.others} {...field(person, "otherSalutation")} />
        )}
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
        <DateField label={nls.dateOfBirth} max={getDate()} required={messages.dob} {...field(person, "birthDate")} />
        {asks.includes("gender") && <SelectField label={nls.gender} options={genders} {...field(person, "gender")} />}
        {asks.includes("maritalStatus") && (
          <SelectField
            label={nls.maritalStatus}
            options={maritalStatuses}
            required={messages.maritalStatus}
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
          {...field(person, "citizenship")}
        />
        {asks.includes("permanentResidence") && (
          <YesNo label={nls.isPermanentResident} required={false} {...field(person, "permanentResidence")} />
        )}
        {livesAbroad(person, about) && (
          <SelectField
            label={nls.countryOfResidence}
            options={countries}
            required={messages.residentCountry}
            {...field(person, "residentCountry")}
          />
        )}
        <TextField label={nls.email} validator="EMAIL" required {...field(person, "email")} />
      </FormSection>
    );
  },
  async save(person, about) {
    const { salutation, otherSalutation, residentCountry, firstName, lastName, email } = person;
    await savePrimaryInfo(about, {
      ...person,
      otherSalutation: salutation === "OTH" ? otherSalutation : "",
      residentCountry: livesAbroad(person, about) ? residentCountry : "",
    });
    Object.assign(about.applicant, { firstName, lastName, email }); // the headings say whose section it is
  },
  rows: (person, { salutations, genders, maritalStatuses, countries }) => {
    const salutation = person.otherSalutation || textOf(person.salutation, { options: salutations });
    return [
      {
        label: nls.name,
        value: [salutation, person.firstName, person.middleName, person.lastName, person.suffix].filter(Boolean).join(" "),
      },
      { label: nls.dateOfBirth, value: person.birthDate },
      { label: nls.gender, value: person.gender, options: genders },
      { label: nls.maritalStatus, value: person.maritalStatus, options: maritalStatuses },
      { label: nls.noOfDependents, value: person.noOfDependants },
      { label: nls.countryOfCitizenship, value: person.citizenship, options: countries },
      { label: nls.isPermanentResident, value: yesOrNo(person.permanentResidence) },
      { label: nls.countryOfResidence, value: person.residentCountry, options: countries },
      { label: nls.email, value: person.email },
    ];
  },
});
