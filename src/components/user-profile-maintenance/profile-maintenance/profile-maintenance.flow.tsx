import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Waiting } from "@/framework/elements/api/forms/waiting";
import { detailRows } from "../detail-rows";
import {
  fetchDetails,
  fetchUserProfileMaintenance,
  type ProfileConfiguration,
  type ProfileDetails,
  type ProfileEntry,
  profile,
  saveProfileMaintenance,
} from "../model";
import { nls } from "../user-profile-maintenance.texts";

interface Params {
  known: ProfileConfiguration | null;
  details: ProfileDetails;
}

const members = { personalDetails: nls.personalInfo, contactDetails: nls.contactInfo } as const;
type Member = keyof typeof members;

const namesOf = (entries: ProfileEntry[] = []) => entries.map(({ fieldName }) => fieldName);

const entriesOf = (shown: string[], changeable: string[], known: readonly ProfileEntry[] = []): ProfileEntry[] =>
  shown.map((name) => ({
    determinantValue: name,
    ...known.find(({ fieldName }) => fieldName === name),
    fieldName: name,
    displayValue: "Y",
    editable: changeable.includes(name) ? "Y" : "N",
  }));

/** Says what users see of themselves, and what they may change. */
export default flow({
  transactionName: nls.userProfileMaintenance,
  banner: nls.reviewHeader,
  start: ({ known, details }: Params) => ({
    known,
    details,
    personalDetails: namesOf(known?.personalDetails),
    contactDetails: namesOf(known?.contactDetails),
    /** Only ways to reach a user: who somebody is takes a proof at the branch. */
    changeable: namesOf((known?.contactDetails ?? []).filter(({ editable }) => editable === "Y")),
  }),
  fields: (entered) => (
    <>
      <Waiting at={[profile]} />
      {(Object.keys(members) as Member[]).map((member) => (
        <FormSection key={member} heading={members[member]}>
          <ChecksField label={nls.details} options={entered.details[member]} {...field(entered, member)} />
        </FormSection>
      ))}
      <FormSection heading={nls.modificationAllowed}>
        <ChecksField
          label={nls.userDetails}
          options={entered.details.contactDetails.filter(({ code }) => entered.contactDetails.includes(code))}
          {...field(entered, "changeable")}
        />
      </FormSection>
    </>
  ),
  request: ({ known, changeable, ...shown }): ProfileConfiguration => ({
    personalDetails: entriesOf(shown.personalDetails, changeable, known?.personalDetails),
    contactDetails: entriesOf(shown.contactDetails, changeable, known?.contactDetails),
  }),
  isNew: ({ known }) => !known,
  names: async () => ({ details: await fetchDetails() }),
  before: fetchUserProfileMaintenance,
  rows: (configuration, { details }) => detailRows(configuration, details),
  send: (configuration, { isNew }) => saveProfileMaintenance(configuration, !!isNew),
});
