import { enumeration } from "@/framework/elements/api/calls/enumeration";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { step } from "../step";
import { fetchPrimaryInfo, newPrimaryInfo, savePrimaryInfo } from "./model";
import { nls } from "./texts";

/** Who applies. */
export default step({
  lists: {
    salutations: () => enumeration("salutation"),
    genders: () => enumeration("gender"),
    maritalStatuses: () => enumeration("maritalStatus"),
    countries: () => enumeration("country"),
  },
  start: newPrimaryInfo,
  read: fetchPrimaryInfo,
  complete: ({ salutation, maritalStatus, citizenship }) => !!(salutation && maritalStatus && citizenship),
  fields: (person, _, { salutations, genders, maritalStatuses, countries }) => (
    <FormSection>
      <SelectField label={nls.salutation} options={salutations} required={nls.messages.salutation} {...field(person, "salutation")} />
      {person.salutation === "OTH" && (
        <TextField label={nls.others} maxLength={10} required={nls.messages.others} {...field(person, "otherSalutation")} />
      )}
      <TextField label={nls.firstName} maxLength={80} required={nls.messages.firstName} {...field(person, "firstName")} />
      <TextField label={nls.middleName} maxLength={80} {...field(person, "middleName")} />
      <TextField label={nls.lastName} maxLength={80} required={nls.messages.lastName} {...field(person, "lastName")} />
      <DateField label={nls.dateOfBirth} max={new Date()} required={nls.messages.dob} {...field(person, "birthDate")} />
      <SelectField label={nls.gender} options={genders} {...field(person, "gender")} />
      <SelectField
        label={nls.maritalStatus}
        options={maritalStatuses}
        required={nls.messages.maritalStatus}
        {...field(person, "maritalStatus")}
      />
      <NumberField label={nls.noOfDependents} min={0} max={20} {...field(person, "noOfDependants")} />
      <SelectField
        label={nls.countryOfCitizenship}
        options={countries}
        help={nls.citizenshipRequirement}
        required={nls.messages.citizenship}
        {...field(person, "citizenship")}
      />
      <TextField label={nls.email} validator="EMAIL" required {...field(person, "email")} />
    </FormSection>
  ),
  async save(person, about) {
    const { salutation, otherSalutation } = person;
    await savePrimaryInfo(about, { ...person, otherSalutation: salutation === "OTH" ? otherSalutation : "" });
    const { firstName, lastName } = person;
    Object.assign(about.applicant, { firstName, lastName }); // the headings say whose section it is
  },
  rows: (person, { salutations, genders, maritalStatuses, countries }) => [
    { label: nls.salutation, value: person.otherSalutation || person.salutation, options: salutations },
    { label: nls.firstName, value: person.firstName },
    { label: nls.middleName, value: person.middleName },
    { label: nls.lastName, value: person.lastName },
    { label: nls.dateOfBirth, value: person.birthDate },
    { label: nls.gender, value: person.gender, options: genders },
    { label: nls.maritalStatus, value: person.maritalStatus, options: maritalStatuses },
    { label: nls.noOfDependents, value: person.noOfDependants },
    { label: nls.countryOfCitizenship, value: person.citizenship, options: countries },
    { label: nls.email, value: person.email },
  ],
});
