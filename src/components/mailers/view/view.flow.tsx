/*
 * Describes to maintenance how a mailer is written, shown, edited, reviewed and deleted. The
 * presence of a message ID separates a stored mailer from a new one throughout. The form edits a
 * Mailer, sentOf turns it into the request, and the review's rows are built from that request plus
 * the creation date and status, which the request lacks. The option lists are shared by the fields
 * and the review, so a value has the same label in both.
 */
import { Button } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { Markup } from "@/framework/elements/api/display/markup";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TagsField } from "@/framework/elements/api/fields/tags-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { TextEditor } from "@/framework/elements/api/forms/text-editor";
import { type Mailer, oneMailer } from "@/records/mailers";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../mailer.texts";
import { deleteMailer, fetchMailer, newMailer, saveMailer, sentOf } from "../model";

const { fieldname, headers, roles, errorMsg } = nls;

/**
 * The values are what is stored and sent; the labels are just for display. "MEDIUM" must remain
 * among them, because a new mailer starts with it.
 */
const priorities = [
  { value: "LOW", label: fieldname.low },
  { value: "MEDIUM", label: fieldname.medium },
  { value: "HIGH", label: fieldname.high },
];
/**
 * "MANUAL" is also compared by name in the form, in the review and in sentOf, which show or keep
 * the hour and minute for that value alone.
 */
const sendModes = [
  { value: "IMMEDIATE", label: fieldname.immediately },
  { value: "MANUAL", label: fieldname.setTime },
];
const kinds = [
  { value: "CORP", label: roles.corp },
  { value: "RETAIL", label: roles.retail },
  { value: "ADMIN", label: roles.admin },
];

/** Returns the earliest date on which a mailer can be sent: today, or the stored date of an edited mailer if that is earlier. */
const earliest = (edited?: Mailer): string => [edited ? dayOf(edited.activationDate) : "9999", getDate("ISO_DATE")].sort()[0]!;

interface Params {
  /** The mailer to show. Undefined to write a new one. */
  messageId?: string;
}

/** Hides a field that few mailers need behind a button, unless it already has a value. */
function Added({ add, there, children }: { add: string; there: boolean; children: ReactNode }) {
  // The initial state is taken once, when the component is mounted. Removing the last tag
  // therefore doesn't hide the field again while the user is editing.
  const [isAdded, setIsAdded] = useState(there);
  return isAdded ? (
    children
  ) : (
    <Button variant="default" onClick={() => setIsAdded(true)}>
      {add}
    </Button>
  );
}

/** A mailer: a message from the bank to many users at once. */
export default maintenance({
  headings: { CREATE: headers.create, EDIT: headers.edit, VIEW: headers.heading },
  // A new mailer gets no name, review heading or endpoint ID of its own here; a stored one does.
  transactionName: (_, { isNew }) => (isNew ? undefined : headers.change),
  reviewHeading: ({ messageId }) => (messageId ? generic.common.review : undefined),
  // The introductory text is shown just while a new mailer is written.
  banner: ({ messageId }) => (messageId ? undefined : fieldname.addCreateReviewHeaderMsg),
  // Returns a function that loads the mailer, or a falsy value if there is no ID, in which case
  // there is nothing to load and the form starts from newMailer.
  read: ({ messageId }: Params) => messageId && (() => fetchMailer(messageId)),
  initialValues: newMailer,
  // The ID is unwrapped because the endpoint takes the plain string. It is undefined for a new
  // mailer.
  endpoint: ({ messageId }) => [oneMailer, { messageId: messageId?.value }],
  isNew: ({ messageId }) => !messageId,
  request: sentOf,
  // Supplies what sentOf removed from the request. The mailer is used if it is at hand; otherwise
  // it is fetched by the request's ID. For a request without an ID, newMailer supplies neither
  // value, so both are undefined.
  reviewData: async ({ messageId }, mailer) => {
    const { creationDate: created, status } = mailer ?? (messageId ? await fetchMailer(messageId) : newMailer());
    return { created, status };
  },
  // The first argument is in the form of the request, so hour and minute are null unless the mode
  // is "MANUAL", and the time is formatted in that case alone. E-mail content and banner are
  // optional: if empty, they are passed on as empty values instead of being wrapped in Markup.
  rows: ({ activationDate, sendMode, hour, minute, ...mailer }, { created, status }) => [
    { label: fieldname.mailerId, value: mailer.code },
    { label: fieldname.mailerName, value: mailer.description },
    { label: fieldname.sendDate, value: activationDate },
    {
      label: fieldname.sendTime,
      value: sendMode === "MANUAL" ? format(fieldname.manualTrigger, { hour, minute }) : fieldname.immediately,
    },
    { label: fieldname.expiryDate, value: mailer.expiryDate },
    { label: fieldname.priority, value: mailer.priority, options: priorities },
    { label: fieldname.dateCreated, value: created },
    { label: fieldname.status, value: status, options: optionsOf(nls.statuses) },
    { heading: headers.Mail },
    { label: fieldname.subject, value: mailer.subject },
    { label: fieldname.theme, value: mailer.theme },
    { label: fieldname.mailBody, value: <Markup html={mailer.messageBody} /> },
    { label: fieldname.emailContent, value: mailer.emailContent && <Markup html={mailer.emailContent} /> },
    { label: fieldname.bannerBody, value: mailer.bannerBody && <Markup html={mailer.bannerBody} /> },
    { heading: headers.recepients },
    { label: fieldname.segment, value: mailer.roles, options: kinds },
    { heading: fieldname.nonSegment },
    { label: fieldname.usersList, value: mailer.users },
    { label: fieldname.partyList, value: mailer.parties },
  ],
  send: saveMailer,
  // Deletion has a success message of its own for "AUTO_AUTH", the case in which no approval is
  // awaited.
  actions: ({ messageId }) => [
    {
      label: nls.buttons.delete,
      final: true,
      question: fieldname.deleteAlertMsg,
      transactionName: headers.heading,
      confirmation: { successMessage: { AUTO_AUTH: fieldname.successDeleteMessage } },
      // The action concerns a stored mailer, so its ID is expected to be there.
      onClick: () => deleteMailer(messageId!.value),
    },
  ],
  // Several checks depend on other values. A new mailer's send date starts at today, because
  // "9999" sorts after it; if today is 2025-03-01 and an edited mailer has 2024-01-05, the minimum
  // is 2024-01-05. The expiry date's minimum follows the send date. A rule returns false if the
  // value is fine, or else the message: "FEST_24" passes, "FEST 24" doesn't. Segments are required
  // only while there are neither users nor parties, so one recipient of any kind is enough.
  fields: (mailer, { edited }) => (
    <>
      <FormSection>
        <TextField
          label={fieldname.mailerId}
          required={fieldname.mailerIdValidation}
          rule={(code) => !/^\w+$/.test(code) && fieldname.mailerIdValidation}
          maxLength={20}
          {...field(mailer, "code")}
        />
        <TextField
          label={fieldname.mailerName}
          required={fieldname.mailerNameValidation}
          maxLength={80}
          {...field(mailer, "description")}
        />
        <DateField label={fieldname.sendDate} required min={earliest(edited)} {...field(mailer, "activationDate")} />
        <DateField label={fieldname.expiryDate} required min={mailer.activationDate} {...field(mailer, "expiryDate")} />
        <RadioField label={fieldname.sendTime} options={sendModes} {...field(mailer, "sendMode")} />
        {mailer.sendMode === "MANUAL" && (
          <FieldRow>
            <NumberField label={fieldname.hour} required min={0} max={23} {...field(mailer, "hour")} />
            <NumberField label={fieldname.minute} required min={0} max={59} {...field(mailer, "minute")} />
          </FieldRow>
        )}
        <RadioField label={fieldname.priority} options={priorities} {...field(mailer, "priority")} />
      </FormSection>
      <FormSection heading={headers.Mail}>
        <TextField label={fieldname.subject} required maxLength={120} {...field(mailer, "subject")} />
        <TextField label={fieldname.theme} maxLength={60} {...field(mailer, "theme")} />
        <TextArea label={fieldname.bannerContent} maxLength={200} {...field(mailer, "bannerBody")} />
        <TextEditor label={fieldname.mailBody} required {...field(mailer, "messageBody")} />
        <TextEditor label={fieldname.emailContent} {...field(mailer, "emailContent")} />
      </FormSection>
      <FormSection heading={headers.recepients}>
        <div style={{ gridColumn: "1 / -1" }}>
          <CheckboxGroup
            label={fieldname.sendTo}
            required={!mailer.users?.length && !mailer.parties?.length && errorMsg.noRecipient}
            options={kinds}
            {...field(mailer, "roles")}
          />
        </div>
        <Added add={nls.buttons.addUser} there={!!mailer.users?.length}>
          <TagsField
            label={fieldname.usersList}
            placeholder={errorMsg.placeHolderAddUser}
            help={errorMsg.message}
            {...field(mailer, "users")}
          />
        </Added>
        <Added add={nls.buttons.addParty} there={!!mailer.parties?.length}>
          <TagsField
            label={fieldname.partyList}
            placeholder={errorMsg.placeHolderAddParty}
            help={errorMsg.message}
            {...field(mailer, "parties")}
          />
        </Added>
      </FormSection>
    </>
  ),
});
