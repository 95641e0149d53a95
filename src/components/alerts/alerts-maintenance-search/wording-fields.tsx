/*
 * Shows the fields for one message of an alert and fits them to its delivery mode. The mode
 * selects an entry of ways, whose labels name the fields and whose missing subject hides that
 * field. The component edits the wording object directly and, being an observer, renders again
 * when an observable value it has read changes.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { AlertWording } from "@/records/alerts";
import { nls } from "./texts";

const { message_template: labels } = nls;

/** The delivery modes, with the labels for the subject and the text of a message. An SMS has no subject. */
export const ways = {
  EMAIL: { label: labels.email, subject: labels.emailSubject, message: labels.emailContent },
  ON_SCREEN: { label: labels.onScreen, subject: labels.secureSubject, message: labels.secureContent },
  SMS: { label: labels.sms, subject: undefined, message: labels.smsContent },
  PUSH: { label: labels.push, subject: labels.pushTitle, message: labels.pushContent },
};

/**
 * The options keep the order in which ways lists the modes.
 */
const wayOptions = Object.entries(ways).map(([value, { label }]) => ({ value, label }));

interface Props {
  wording: AlertWording;
  /** All messages of the alert, among which may be an email to copy. */
  wordings: readonly AlertWording[];
  /**
   * Takes the text of one field and returns an error, or undefined if the text is fine. Subject
   * and message are checked separately.
   */
  rule: (text: string) => string | undefined;
}

export const WordingFields = observer(({ wording, wordings, rule }: Props) => {
  // For an SMS subject is undefined, which below both hides the field and keeps the copy button
  // from filling it.
  const { subject, message } = ways[wording.destinationType];
  // Looks for the email to the same category and recipient in the same locale. If this message is
  // itself an email, the search can find that very message, which is why the button also requires
  // another delivery mode.
  const mail = wordings.find(
    ({ destinationType, recipientCategory, recipient, locale }) =>
      destinationType === "EMAIL" &&
      recipientCategory === wording.recipientCategory &&
      recipient === wording.recipient &&
      locale === wording.locale,
  );
  return (
    <>
      <SelectField
        label={labels.recipientCategory}
        required
        options={optionsOf(nls.recipientCategoryEnum)}
        {...field(wording, "recipientCategory")}
      />
      <SelectField label={labels.recipient} required options={optionsOf(nls.recipientEnum)} {...field(wording, "recipient")} />
      <SelectField
        label={labels.destinationType}
        required
        options={wayOptions}
        {...field(wording, "destinationType", (way) => {
          // Clears a subject that the user can no longer see, so that it isn't saved with the
          // message. Going from email to SMS drops "A new payee", while going from email to push
          // notification keeps it.
          if (!ways[way].subject) wording.subject = undefined;
        })}
      />
      <SelectField label={labels.locale} required options={optionsOf(nls.locale)} {...field(wording, "locale")} />
      {wording.destinationType !== "EMAIL" && mail && (
        <Button variant="default" onClick={() => Object.assign(wording, { subject: subject && mail.subject, message: mail.message })}>
          {labels.copyContent}
        </Button>
      )}
      {subject && (
        <TextField label={subject} required maxLength={120} rule={rule} {...field(wording as Required<AlertWording>, "subject")} />
      )}
      <TextArea label={message} required={labels.messageTextError} maxLength={1000} rule={rule} {...field(wording, "message")} />
    </>
  );
});
