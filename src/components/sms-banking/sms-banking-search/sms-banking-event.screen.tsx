/*
 * Shows a single SMS or missed-call event and lets the user create or change it through
 * `Maintenance`. An observable holds a copy of the event together with the current mode. The
 * fields write to that copy, the rows display it and confirming sends it with `saveEvent`. The
 * channel decides the name, the banner and which fields and rows appear.
 */
import { observable } from "mobx";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Maintenance, type Mode } from "@/framework/elements/api/forms/maintenance";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { locales } from "./locales";
import { type Attribute, type BankingEvent, saveEvent } from "./model";
import { nls } from "./texts";

const { labels } = nls.events;

/** What differs between the two ways to reach the bank. */
const channels = {
  SMS: { name: labels.smsConfirmScreen, banner: labels.editReviewMessageSMS },
  MISSED_CALL: { name: labels.missedCallConfirmScreen, banner: labels.editReviewMessageMissedCall },
};

/**
 * The fields change a copy, so the event in the parameters stays as it was. An event with an id
 * opens in VIEW, and one without opens in CREATE. The cast gives `mode` the whole type `Mode`, so
 * that it can later become EDIT too.
 */
const smsBankingEvent = ({ params: { event } }: ComponentParams<{ event: BankingEvent }>) =>
  observable({ event: structuredClone(event), mode: (event.id ? "VIEW" : "CREATE") as Mode });

/**
 * The mask is optional: "balance" with the mask "XX99" gives "balance (XX99)", and with an empty
 * mask just "balance", without brackets.
 */
const textOf = ({ name, attributeMask }: Attribute) => (attributeMask ? `${name} (${attributeMask})` : name);

export default screen(smsBankingEvent, (vm) => {
  const { event } = vm;
  // No field on this screen changes the channel, so the name, the banner and `isSms` stay the same
  // while the event is open.
  const { name, banner } = channels[event.channel];
  const isSms = event.channel === "SMS";
  // Shared by the lists of request attributes and data attributes. The label and the text for
  // duplicates differ and are passed separately.
  const attributes = {
    // Returns a new object on each call, so rows that are added don't share their values.
    create: (): Attribute => ({ name: "", attributeMask: "" }),
    summary: textOf,
    // Rows are compared by name alone, so the same name with another mask is still a duplicate.
    unique: ({ name }: Attribute) => name,
    // Both fields are bound to the object given for the row. Only the name is required.
    children: (attribute: Attribute) => (
      <>
        <TextField label={labels.dataAttribute} required {...field(attribute, "name")} />
        <TextField label={labels.attributeMask} {...field(attribute, "attributeMask")} />
      </>
    ),
  };
  // `field(vm, "mode")` lets `Maintenance` both read and change the mode. The rows are built from
  // the same `event` that the fields edit, so they show the changed values before the user
  // confirms, and `onConfirm` sends exactly that object. Rows of the other channel are `false`.
  return (
    <Maintenance
      {...field(vm, "mode")}
      record={event}
      isNew={!event.id}
      names={{ CREATE: name, EDIT: name, VIEW: name }}
      banner={banner}
      rows={[
        { label: labels.eventDescription, value: event.description },
        isSms && { label: labels.input, value: event.input },
        isSms && { label: labels.pinRequired, value: event.pinRequired ? generic.common.yes : generic.common.no },
        !isSms && { label: labels.contactNumber, value: event.contactNumber },
        { label: labels.addRequestAttribute, value: event.requestAttributes.map(textOf) },
        { label: labels.locale, value: event.locale, options: locales },
        { label: labels.response, value: event.response },
        { label: labels.dataAttribute, value: event.dataAttributes.map(textOf) },
      ]}
      onConfirm={() => saveEvent(event)}
    >
      <FormSection heading={nls.headers.MESSAGESETTINGS}>
        <TextField label={labels.eventDescription} required maxLength={80} {...field(event, "description")} />
        {isSms ? (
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
          <TextField label={labels.contactNumber} required validator="MOBILE_NO" inputMode="tel" {...field(event, "contactNumber")} />
        )}
      </FormSection>
      <FormSection heading={nls.headers.MESSAGEDETAILS}>
        <SelectField label={labels.locale} required options={locales} {...field(event, "locale")} />
        <TextArea label={labels.response} required maxLength={320} {...field(event, "response")} />
        <RowsField label={labels.dataAttribute} duplicate={labels.sameDataAttribute} {...attributes} {...field(event, "dataAttributes")} />
      </FormSection>
    </Maintenance>
  );
});
