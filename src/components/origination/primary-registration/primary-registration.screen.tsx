import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { step } from "../step";
import { fetchPrimaryInfo, newPrimaryInfo, type PrimaryInfo, savePrimaryInfo } from "./model";
import { type Asked, livesAbroad, PersonFields, personLists, personOf, personRows } from "./person-fields";
import { nls } from "./texts";

interface Settings {
  heading?: string;
  /** What is asked beside salutation, name, birth date, citizenship and e-mail address. */
  asks: readonly Asked[];
  /** What is taken of somebody who hasn't said so. */
  resident: boolean | null;
}

/** Who applies. */
export default step({
  settings: { asks: ["suffix", "gender", "maritalStatus", "noOfDependants", "permanentResidence"], resident: null } as Settings,
  lists: personLists,
  start: ({ settings }): PrimaryInfo => ({ ...newPrimaryInfo(), permanentResidence: settings.resident }),
  read: fetchPrimaryInfo,
  complete: (person, about) => {
    const { asks } = about.settings;
    const { salutation, citizenship, email, maritalStatus, noOfDependants, residentCountry } = person;
    return (
      !!(salutation && citizenship && email) &&
      (!!maritalStatus || !asks.includes("maritalStatus")) &&
      (noOfDependants !== null || !asks.includes("noOfDependants")) &&
      (!!residentCountry || !livesAbroad(person, asks))
    );
  },
  fields: (person, about, lists) => {
    const { heading, asks } = about.settings;
    return (
      <FormSection heading={heading} help={nls.infoPrivate}>
        <PersonFields person={person} asks={asks} lists={lists} />
        <TextField label={nls.email} validator="EMAIL" required {...field(person, "email")} />
      </FormSection>
    );
  },
  async save(person, about) {
    const { firstName, lastName, email } = person;
    await savePrimaryInfo(about, personOf(person, about.settings.asks));
    Object.assign(about.applicant, { firstName, lastName, email }); // the headings say whose section it is
  },
  rows: (person, lists) => [...personRows(person, lists), { label: nls.email, value: person.email }],
});
