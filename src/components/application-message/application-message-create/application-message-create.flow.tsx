/*
 * Creates a message or edits a stored one, depending on the flag `known`. Messages read from the
 * server are marked as known, which locks their code and language, selects the labels for stored
 * messages and leads to `updateMessage`. The initial values aren't known and lead to
 * `createMessage`. As `request` removes the flag, the rows and the sending go by `isNew` instead.
 */
import { observer } from "mobx-react-lite";
import { unlessLate } from "@/base-models/calls/unless-late";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { ApplicationMessage } from "@/records/application-messages";
import { nls } from "../application-message.texts";
import { createMessage, fetchLocales, type MessageCriteria, oneMessage, readMessage, updateMessage } from "../model";

interface Edited extends ApplicationMessage {
  /**
   * True if the message was read from the server. Belongs to the form and isn't sent.
   */
  known: boolean;
}

/**
 * The flag follows the spread, so nothing in the answer can override it.
 */
const readKnown = async (wanted: MessageCriteria): Promise<Edited> => ({ ...(await readMessage(wanted)), known: true });

/** Returns the labels of the form. Those for stored messages call every message an error. */
const wordsFor = (isNew?: boolean) => (isNew ? nls.new : nls);

/**
 * A component of its own, so that the hook `useReading` has one to run in.
 */
const Language = observer(({ message }: { message: Edited }) => {
  const locales = useReading(fetchLocales);
  return (
    <SelectField
      label={wordsFor(!message.known).Locale}
      required
      disabled={message.known}
      options={locales}
      {...field(message, "locale")}
    />
  );
});

const name = nls.componentHeader;

/** The text of one of the bank's messages in one language. */
export default maintenance({
  headings: { CREATE: nls.new.header, EDIT: name, VIEW: name },
  // Without `wanted`, there is nothing to read, and the form is for a new message.
  read: ({ wanted }: { wanted?: MessageCriteria }) => wanted && (() => readKnown(wanted)),
  before: readKnown,
  initialValues: (): Edited => ({ code: "", locale: "", message: "", summaryText: "", known: false }),
  // The code is enough here, as the language is sent in the body.
  endpoint: ({ code }) => [oneMessage, { code }],
  isNew: ({ known }) => !known,
  request: ({ known: _, ...message }): ApplicationMessage => message,
  messages: nls.confirmationMsg,
  // Finds the language's name for the rows: "en" gives "English" if the list has that description
  // for it. If the list is missing or lacks the code, `language` is undefined and the rows show
  // the code itself.
  reviewData: async ({ locale }) => ({ language: (await unlessLate(fetchLocales))?.find(({ code }) => code === locale)?.description }),
  banner: (_, { isNew }) => (isNew ? nls.new.review : nls.reviewHeader),
  fields: (message) => (
    <FormSection>
      <TextField label={wordsFor(!message.known).Code} required maxLength={40} readOnly={message.known} {...field(message, "code")} />
      <Language message={message} />
      <TextArea label={wordsFor(!message.known).Message} required maxLength={500} {...field(message, "message")} />
      <TextField label={nls.SummaryText} maxLength={100} {...field(message, "summaryText")} />
    </FormSection>
  ),
  rows: (message, { language, isNew }) => [
    { label: wordsFor(isNew).Code, value: message.code },
    { label: wordsFor(isNew).Message, value: message.message },
    { label: nls.SummaryText, value: message.summaryText },
    { label: wordsFor(isNew).Locale, value: language ?? message.locale },
  ],
  send: (message, { isNew }) => (isNew ? createMessage : updateMessage)(message),
});
