/*
 * Sends new mails and replies to the bank and returns its answer, in which the interaction id may
 * be absent. Both functions take content records rather than files, so attachments must have been
 * uploaded before.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { BankContent } from "@/records/contents";
import type { MailMessage, MailSubject } from "@/records/mails";
import { nls } from "./mailbox.texts";

interface Letter {
  messageBody: string;
  contentDTO: readonly BankContent[];
  /** The customer for whom the user writes. If the bank's staff write, the recipient. */
  party?: { value: string };
}

export type Sent = Answer<{ mail?: { interactionId?: string } }>;

export const sendMail = ({ subjectId, subject }: MailSubject, { messageBody, contentDTO, party }: Letter): Promise<Sent> =>
  baseService.add({
    url: "mailbox/mails",
    body: { messageType: "M", subject, messageBody, expiryDate: null, subjectId, contentDTO, party },
  });

const { replyPrefix } = nls.labels;

/**
 * A subject that already contains the prefix is kept, so replies don't pile up prefixes: "Cards"
 * becomes "Re :Cards", and a reply to that is "Re :Cards" again. The linked parent keeps the
 * subject of the answered mail unchanged.
 */
export function replyMail(mail: MailMessage, { messageBody, contentDTO, party }: Letter): Promise<Sent> {
  const { subject, subjectId } = mail;
  const messageId = mail.messageId.value;
  return baseService.add(
    {
      url: "mailbox/mails/{linkedParentMessageId}/replyMail",
      body: {
        messageType: "M",
        subject: subject.includes(replyPrefix) ? subject : replyPrefix + subject,
        messageBody,
        expiryDate: null,
        subjectId,
        messageId,
        contentDTO,
        linkedParent: { messageId, messageType: "M", subject, messageBody: mail.messageBody, subjectId },
        party,
      },
    },
    { linkedParentMessageId: messageId },
  );
}
