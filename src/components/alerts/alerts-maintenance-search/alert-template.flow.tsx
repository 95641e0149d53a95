/*
 * Defines how one alert is loaded, shown, edited and saved. With an id in the params the stored
 * alert is fetched, and without one the form starts from newTemplate. The stored flag then runs
 * through everything: it decides whether the alert is new, locks the id, picks the help topic and
 * makes saveTemplate update or add. Data attributes and messages depend on each other, so
 * unknownPlace checks them from both sides, when the attributes change and when a message changes.
 */
import { bidi } from "@/base-models/formatters";
import { Help } from "@/framework/elements/api/display/help";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { AlertAttribute, AlertTemplate, AlertWording } from "@/records/alerts";
import { unknownPlace } from "../places";
import { fetchTemplate, newTemplate, newWording, oneAlert, saveTemplate } from "./model";
import { nls } from "./texts";
import { WordingFields, ways } from "./wording-fields";

const { message_template: labels } = nls;

/**
 * Besides being a row's label, this is the key that keeps messages unique, so two messages may not
 * share category, recipient, delivery mode and locale. An example is "Party, Customer, SMS,
 * English".
 */
const nameOf = ({ recipientCategory, recipient, destinationType, locale }: AlertWording) =>
  [
    nls.recipientCategoryEnum[recipientCategory],
    nls.recipientEnum[recipient],
    ways[destinationType].label,
    nls.locale[locale as "en"],
  ].join(", ");

/**
 * A function rather than a constant, so that each added row gets an object of its own to edit.
 */
const newAttribute = (): AlertAttribute => ({ name: "", attributeMask: "" });
/**
 * The name "account" with the mask "x" gives "account (x)", and an empty or absent mask gives just
 * "account".
 */
const textOf = ({ name, attributeMask }: AlertAttribute) => (attributeMask ? bidi`${name} (${attributeMask})` : name);

/**
 * Brings an alert into the shape that unknownPlace takes. Subjects and messages go into one flat
 * list, so two emails give four texts, and the subject of an SMS is undefined in it.
 */
const messageOf = ({ wordings = [], dataAttributes }: AlertTemplate) => ({
  texts: wordings.flatMap(({ subject, message }) => [subject, message]),
  attributes: dataAttributes,
});

/** An alert with its messages to the recipients. */
export default maintenance({
  headings: { CREATE: labels.details, EDIT: labels.details, VIEW: labels.details },
  // Returns a function instead of a promise, so the request starts when that function is called.
  // Without an id the result is falsy and there is nothing to fetch.
  read: ({ id }: { id?: string }) => id && (() => fetchTemplate(id)),
  initialValues: newTemplate,
  entries: { dataAttributes: newAttribute },
  // The same address that fetchTemplate reads and saveTemplate updates.
  endpoint: ({ id }) => [oneAlert, { id }],
  isNew: ({ stored }) => !stored,
  help: "alerts-maintenance-view",
  // Either list may be absent and then counts as empty. Each message becomes one row, with its
  // subject and text as two values.
  rows: ({ id, name, description, alertType, dataAttributes, wordings }) => [
    { label: labels.id, value: id },
    { label: labels.name, value: name },
    { label: labels.description, value: description },
    { label: labels.alertType, value: alertType, options: optionsOf(nls.alertType) },
    { label: labels.dataAttribute, value: (dataAttributes ?? []).map(textOf) },
    { heading: nls.headers.MESSAGEDETAILS },
    ...(wordings ?? []).map((wording) => ({ label: nameOf(wording), value: [wording.subject, wording.message] })),
  ],
  send: saveTemplate,
  // The id can't be edited once the alert is stored, because saveTemplate puts it into the address
  // of the update. The rule for attributes combines the present messages with the proposed rows,
  // so removing an attribute that a message still uses gives an error. Both rules also pass the
  // alert as it was before editing, if there is one, so that a placeholder it already had without
  // an attribute doesn't block other changes.
  fields: (template, { edited }) => (
    <Help topic={template.stored ? "alerts-maintenance-edit" : "alerts-maintenance-create"}>
      <FormSection>
        <TextField
          label={labels.id}
          required
          disabled={template.stored}
          validator="ALPHANUMERIC_WITH_SPECIAL"
          maxLength={30}
          {...field(template, "id")}
        />
        <TextField label={labels.name} required maxLength={60} {...field(template, "name")} />
        <TextField label={labels.description} required maxLength={120} {...field(template, "description")} />
        <RadioField label={labels.alertType} options={optionsOf(nls.alertType)} {...field(template, "alertType")} />
        <RowsField
          label={labels.dataAttribute}
          add={labels.addNew}
          newRow={newAttribute}
          summary={textOf}
          unique={({ name }) => name}
          rule={(attributes) => unknownPlace({ ...messageOf(template), attributes }, edited && messageOf(edited))}
          {...field(template, "dataAttributes")}
        >
          {(attribute) => (
            <>
              <TextField label={labels.dataAttribute} required {...field(attribute, "name")} />
              <TextField label={labels.attributeMask} {...field(attribute as Required<AlertAttribute>, "attributeMask")} />
            </>
          )}
        </RowsField>
      </FormSection>
      <FormSection heading={labels.recipientDetails}>
        <RowsField
          label={nls.headers.MESSAGEDETAILS}
          add={labels.addNew}
          min={1}
          newRow={newWording}
          summary={nameOf}
          unique={nameOf}
          {...field(template, "wordings")}
        >
          {(wording) => (
            <WordingFields
              wording={wording}
              wordings={template.wordings ?? []}
              rule={(text) => unknownPlace({ texts: [text], attributes: template.dataAttributes }, edited && messageOf(edited))}
            />
          )}
        </RowsField>
      </FormSection>
    </Help>
  ),
});
