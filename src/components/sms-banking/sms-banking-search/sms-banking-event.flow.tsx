/*
 * Describes to `maintenance` how an SMS or missed-call event is read, edited, reviewed and sent.
 * The event's channel decides the headings, the banner and which fields and rows there are, while
 * its id decides whether it is new. An existing event is read by fetching the list of its channel
 * and picking it out by id. One attribute editor serves both lists of attributes, and the reply is
 * checked against the names in both.
 */
import { bidi } from "@/base-models/formatters";
import { unknownPlace } from "@/components/alerts/places";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { BankingAttribute, BankingEvent } from "@/records/sms-banking";
import { locales } from "./locales";
import { fetchEvents, oneEvent, saveEvent } from "./model";
import { nls } from "./texts";

const { labels } = nls.events;

/** Texts that differ between SMS and missed calls. */
const channels = {
  SMS: { name: labels.smsConfirmScreen, banner: labels.editReviewMessageSMS },
  MISSED_CALL: { name: labels.missedCallConfirmScreen, banner: labels.editReviewMessageMissedCall },
};

/**
 * An attribute "balance" with the mask "XX99" is shown as "balance (XX99)", and without a mask as
 * "balance".
 */
const textOf = ({ name, attributeMask }: BankingAttribute) => (attributeMask ? bidi`${name} (${attributeMask})` : name);

/**
 * Spread into both `RowsField`s, so a change here affects request attributes and data attributes
 * alike.
 */
const attributes = {
  newRow: (): BankingAttribute => ({ name: "", attributeMask: "" }),
  summary: textOf,
  // Only the name counts: two rows with the same name are duplicates even if their masks differ.
  unique: ({ name }: BankingAttribute) => name,
  children: (attribute: BankingAttribute) => (
    <>
      <TextField label={labels.dataAttribute} required {...field(attribute, "name")} />
      <TextField label={labels.attributeMask} {...field(attribute, "attributeMask")} />
    </>
  ),
};

/**
 * Brings an event into the form that `unknownPlace` takes. Both lists are joined, so a placeholder
 * in the reply may name an attribute from either of them. The defaults allow for an event that has
 * no lists.
 */
const messageOf = ({ response, requestAttributes = [], dataAttributes = [] }: BankingEvent) => ({
  texts: [response],
  attributes: [...requestAttributes, ...dataAttributes],
});

/**
 * Returns undefined if the channel's list no longer contains the event.
 */
const fetchEvent = async ({ id, channel }: BankingEvent) => (await fetchEvents(channel)).find((event) => event.id === id);

/** The bank's reply to a text message or a missed call. */
export default maintenance({
  // The heading depends on the channel only, so all three modes share it.
  headings: ({ channel }) => {
    const { name } = channels[channel];
    return { CREATE: name, EDIT: name, VIEW: name };
  },
  banner: ({ channel }) => channels[channel].banner,
  // A new event has no id, so this yields no function and nothing is fetched. For an existing one
  // it returns the function that reads it.
  read: ({ event }: { event: BankingEvent }) => event.id && (() => fetchEvent(event)),
  before: fetchEvent,
  // A new event starts from the blank one that the search screen passes in, which already has its
  // channel.
  initialValues: ({ event }) => event,
  entries: { requestAttributes: attributes.newRow, dataAttributes: attributes.newRow },
  endpoint: ({ id }) => [oneEvent, { id }],
  // The same test by which `saveEvent` chooses between adding and updating. The two have to agree,
  // or a new event would be sent as a change.
  isNew: ({ id }) => !id,
  empty: { requestAttributes: [], dataAttributes: [] },
  // A condition that doesn't hold leaves `false` in place of a row. An SMS event thus has rows for
  // its input and PIN, and a missed call has one for the number instead.
  rows: (event) => {
    const isSms = event.channel === "SMS";
    return [
      { label: labels.eventDescription, value: event.description },
      isSms && { label: labels.input, value: event.input },
      isSms && { label: labels.pinRequired, value: yesOrNo(event.pinRequired) },
      !isSms && { label: labels.contactNumber, value: event.contactNumber },
      { label: labels.addRequestAttribute, value: (event.requestAttributes ?? []).map(textOf) },
      { label: labels.locale, value: event.locale, options: locales },
      { label: labels.response, value: event.response },
      { label: labels.dataAttribute, value: (event.dataAttributes ?? []).map(textOf) },
    ];
  },
  send: saveEvent,
  // The rule for the reply puts the typed `text` in place of the stored response but takes the
  // attributes from the event as it is now, so an attribute added in the form counts at once. With
  // an attribute "balance", the reply "You have {balance}." is accepted, while "{balanec}" is
  // reported. `edited` is converted only if there is one.
  fields: (event, { edited }) => (
    <>
      <FormSection heading={nls.headers.MESSAGESETTINGS}>
        <TextField label={labels.eventDescription} required maxLength={80} {...field(event, "description")} />
        {event.channel === "SMS" ? (
          <>
            <TextField label={labels.input} required maxLength={20} {...field(event, "input")} />
            <SwitchField label={labels.pinRequired} {...field(event, "pinRequired")} />
            <RowsField
              label={labels.addRequestAttribute}
              duplicate={labels.sameAttribute}
              {...attributes}
              {...field(event, "requestAttributes")}
            />
          </>
        ) : (
          // The bank's own number, which customers call. It is seldom a mobile number.
          <TextField
            label={labels.contactNumber}
            required
            validator="NUMBERS"
            maxLength={15}
            inputMode="tel"
            {...field(event, "contactNumber")}
          />
        )}
      </FormSection>
      <FormSection heading={nls.headers.MESSAGEDETAILS}>
        <SelectField label={labels.locale} required options={locales} {...field(event, "locale")} />
        <TextArea
          label={labels.response}
          required
          maxLength={320}
          rule={(text) => unknownPlace({ ...messageOf(event), texts: [text] }, edited && messageOf(edited))}
          {...field(event, "response")}
        />
        <RowsField label={labels.dataAttribute} duplicate={labels.sameDataAttribute} {...attributes} {...field(event, "dataAttributes")} />
      </FormSection>
    </>
  ),
});
