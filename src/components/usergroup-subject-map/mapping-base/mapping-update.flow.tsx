/*
 * Defines creating, viewing and editing a subject mapping in one place; the create flow exports
 * the same definition. A mappingId tells the cases apart: without it there is nothing to read
 * again, the banner speaks of creating, and saveMapping adds instead of updating. The form works
 * on the mapping merged with its choices, so fields find their options beside their values.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TreeField } from "@/framework/elements/api/fields/tree-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { MailSubjectMapping } from "@/records/mails";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { type Choices, fetchChoices, oneMapping, readMapping, saveMapping } from "./model";
import { nls } from "./texts";

const { fieldname, headers, error } = nls;
const { transactionName } = headers;

export default maintenance({
  cancelQuestion: cancelQuestions.transaction,
  headings: { CREATE: transactionName, EDIT: transactionName, VIEW: transactionName },
  banner: ({ mappingId }) => (mappingId ? fieldname.editReviewHeaderMsg : fieldname.addReviewHeaderMsg),
  /** Reads the mapping again, as another user may have changed it since the search. */
  read: ({ mapping }: { mapping: MailSubjectMapping & Choices }) =>
    mapping.mappingId && (async () => ({ ...mapping, ...(await readMapping(mapping.mappingId!)) })),
  // Needs a mappingId, as the assertion doesn't check for one. The result has the same shape as
  // the form's data.
  async before({ mappingId }) {
    const [mapping, choices] = await Promise.all([readMapping(mappingId!), fetchChoices()]);
    return { ...mapping, ...choices };
  },
  initialValues: ({ mapping }) => mapping,
  endpoint: ({ mappingId }) => [oneMapping, { mappingId }],
  isNew: ({ mappingId }) => !mappingId,
  // Takes the two choice lists out, so that the request contains only the mapping.
  request: ({ allGroups, allSubjects, ...mapping }): MailSubjectMapping => mapping,
  // The form's data already includes the choices. Without it, they are fetched, as the rows need
  // them to show labels.
  reviewData: (_, entered): Choices | Promise<Choices> => entered ?? fetchChoices(),
  // The options turn stored values into labels: groupId "3" appears as "SERVICE DESK-Answers to
  // customers".
  rows: ({ mappingCode, mappingDescription, groupId, subjects }, { allGroups, allSubjects }) => [
    { label: fieldname.mappingCode, value: mappingCode },
    { label: fieldname.mappingDesc, value: mappingDescription },
    { label: fieldname.groupCode, value: groupId, options: allGroups },
    { label: fieldname.subject, value: subjects, options: allSubjects },
  ],
  send: saveMapping,
  // The subjects hang under a single parent option, so one tick selects or clears them all. Their
  // required property is the message itself.
  fields: (mapping) => (
    <FormSection heading={fieldname.mappingDetails}>
      <TextField label={fieldname.mappingCode} required maxLength={20} {...field(mapping, "mappingCode")} />
      <TextField label={fieldname.mappingDesc} required maxLength={80} {...field(mapping, "mappingDescription")} />
      <SelectField
        label={fieldname.groupCode}
        required
        placeholder={fieldname.select}
        options={mapping.allGroups}
        {...field(mapping, "groupId")}
      />
      <TreeField
        label={fieldname.subject}
        required={error.subjectMap}
        options={[{ value: "", label: fieldname.mapAllSubjects, children: mapping.allSubjects }]}
        {...field(mapping, "subjects")}
      />
    </FormSection>
  ),
});
