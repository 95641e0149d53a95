/*
 * Defines the step that collects an applicant's personal details, e-mail address and, depending on
 * the settings, a referral and military status. The step reads its values through
 * fetchRegistration, edits them in place with PersonFields and stores them through
 * saveRegistration. The same conditions that show a question, such as livesAbroad, isForeigner and
 * isAskedForService, also decide whether its answer is needed for completeness. A new condition
 * has to be added in both places, or the step could wait for an answer that nobody can give.
 */
import { Anchor } from "@mantine/core";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { bank } from "@/resources/bank";
import { MilitaryStatusFields, militaryRows } from "../military-status";
import { step } from "../step";
import { isForeigner, livesAbroad, PersonFields, personLists, personRows } from "./person-fields";
import {
  fetchRegistration,
  isAskedForService,
  isIdentified,
  newRegistration,
  type RegistrationSettings,
  saveRegistration,
} from "./registration";
import { nls } from "./texts";

/**
 * The policy opens in a new tab, so the half-filled form stays open. With noreferrer, that page
 * receives neither the referring address nor a handle to this window.
 */
const Privacy = () => (
  <>
    {nls.infoPrivate}{" "}
    <Anchor href={bank.privacyPolicy} target="_blank" rel="noreferrer" title={nls.privacyAndSecurityPolicy}>
      {nls.privacyClick}
    </Anchor>
  </>
);

/** An applicant's personal details. */
export default step({
  settings: {
    asks: ["suffix", "gender", "maritalStatus", "noOfDependants", "permanentResidence"],
    resident: null,
    referral: false,
    service: false,
  } as RegistrationSettings,
  lists: {
    ...personLists,
    // Requests the list only if the question is asked; otherwise the empty list saves a call.
    referrals: async (about): Promise<readonly Enumerated[]> => (about.settings.referral ? enumeration("crmReference") : []),
  },
  initialValues: newRegistration,
  read: fetchRegistration,
  // Questions that aren't asked count as answered. Zero dependants and a military answer of false
  // are real answers, hence the comparisons with null instead of a test for truthiness.
  isComplete: (person, about) => {
    const { asks } = about.settings;
    const { salutation, citizenship, email, maritalStatus, noOfDependants, residentCountry, citizenshipStatus, military } = person;
    return (
      !!(salutation && citizenship && email) &&
      (!!maritalStatus || !asks.includes("maritalStatus")) &&
      (noOfDependants != null || !asks.includes("noOfDependants")) &&
      (!!residentCountry || !livesAbroad(person, asks)) &&
      (!!citizenshipStatus || !isForeigner(person, asks)) &&
      (military.protected != null || !isAskedForService(about))
    );
  },
  submitTitle: nls.submitPrimary,
  fields: (person, about, lists) => {
    const { heading, asks, resident, eligible, referral } = about.settings;
    return (
      <>
        <FormSection heading={heading} help={<Privacy />}>
          <PersonFields
            person={person}
            known={isIdentified(about)}
            eligible={eligible?.(about)}
            asks={asks}
            resident={resident}
            lists={lists}
          />
          {isIdentified(about) ? (
            <ReadOnly label={nls.email} value={person.email} />
          ) : (
            <TextField label={nls.email} validator="EMAIL" required {...field(person, "email")} />
          )}
          {referral && <SelectField label={nls.hearAboutUs} options={lists.referrals} hideIfEmpty {...field(person, "referral")} />}
        </FormSection>
        {isAskedForService(about) && <MilitaryStatusFields status={person.military} />}
      </>
    );
  },
  async save(person, about) {
    const { firstName, lastName, email } = person;
    // Has to come first: if saving fails, the next line is skipped and the applicant keeps the
    // name that was stored before.
    await saveRegistration(person, about);
    Object.assign(about.applicant, { firstName, lastName, email }); // the headings of sections contain the name
  },
  rows: (person, lists, { settings }) => [
    ...personRows(person, lists, settings.asks),
    { label: nls.email, value: person.email },
    { label: nls.hearAboutUs, value: person.referral, options: lists.referrals },
    ...militaryRows(person.military),
  ],
});
