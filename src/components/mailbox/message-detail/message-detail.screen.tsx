/*
 * Shows one mail with its attachments and the mail it answers, and lets the user reply or delete
 * it. Two fields of the view model steer the page: begin fills reply, which replaces the button by
 * the form, and replyMail sends it, puts the answer into sent and empties reply, so that the
 * notice takes the form's place. Deletion goes through the opener's list, and the folder decides
 * whether it is permanent.
 */
import { Button } from "@mantine/core";
import { IconPaperclip } from "@tabler/icons-react";
import { observable } from "mobx";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { downloadContent } from "@/framework/elements/api/calls/contents";
import { Markup } from "@/framework/elements/api/display/markup";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { MailFolder, MailMessage } from "@/records/mails";
import { AttachFiles, contentsOf } from "../attach-files";
import { deleteMails } from "../changes";
import { replyMail, type Sent } from "../letters";
import { nls } from "../mailbox.texts";
import type { MessageList } from "../message-list";
import { MessageView } from "../message-view";
import { correspondents, isAdminMailBox, isReceived } from "../messages";
import { SentNotice } from "../sent-notice";
import styles from "./message-detail.module.css";

const { labels, messages, headers } = nls;

interface Params {
  data: { messageDetails: MailMessage };
}

/** The folder that contains the mail. */
interface Opener {
  /**
   * Handed over together with its list when the mail is opened, so the two still belong together
   * if the mailbox later switches folders.
   */
  folder: MailFolder;
  mails: MessageList<MailMessage>;
}

const messageDetail = ({ dashboard, params, rootModel }: ComponentParams<Params, Opener>) => {
  const mail = params.data.messageDetails;
  // Rules out a reply, and makes a deletion permanent instead of a move to the deleted ones.
  const isDeleted = rootModel.folder === "deleted-mails";
  return viewModel({
    mail,
    canReply: !isDeleted && isReceived(dashboard, mail),
    /** The reply that the user is writing. */
    reply: null as { messageBody: string; files: File[] } | null,
    sent: null as Sent | null,

    begin() {
      // With deep set to false MobX observes only the assignment of each field and leaves the
      // files array a plain one. A change therefore needs a new array: pushing into the old one
      // would go unnoticed.
      this.reply = observable({ messageBody: "", files: [] as File[] }, {}, { deep: false });
    },
    // Runs from the form, which is shown only while there is a reply, hence the assertion.
    async replyMail() {
      const { messageBody, files } = this.reply!;
      // Undefined for staff, so the party drops out of the request's JSON. Customers name their
      // own party, as in a new mail.
      const party = isAdminMailBox() ? undefined : { value: dashboard.userData.userProfile!.partyId.value };
      // The uploads are awaited before the reply is sent. If either fails, the lines below don't
      // run, and the form stays with the user's text.
      this.sent = await replyMail(mail, { messageBody, contentDTO: await contentsOf(files), party });
      this.reply = null;
    },
    cancel() {
      this.reply = null;
    },
    // Only the notice goes away and the mail stays open, unlike after a new mail, where closing
    // the notice finishes the screen.
    close() {
      this.sent = null;
    },
    // Passes a function instead of a started request, so the list decides when the deletion is
    // sent.
    remove: () => rootModel.mails.changeOne(() => deleteMails([mail], isDeleted)),
  });
};

/** Users write plain text, which may contain an address in angle brackets. The bank's systems may send HTML to customers. */
const bodyOf = ({ messageBody }: Pick<MailMessage, "messageBody">) =>
  !isAdminMailBox() && /<\/(p|div)>|<br/i.test(messageBody) ? <Markup html={messageBody} /> : messageBody;

export default screen(
  messageDetail,
  (vm) => {
    // The form's fields are bound to the reply object itself, so what the user types goes straight
    // into the object that replyMail reads.
    const { mail, reply, sent } = vm;
    const from = correspondents(mail, "F");
    return (
      <>
        <MessageView
          subject={mail.subject}
          rows={[
            { label: labels.from, value: from.names },
            { label: labels.partyId, value: from.customerIds },
            { label: labels.sentTime, value: mail.creationDate, date: "dateTimeFormat" },
          ]}
          body={bodyOf(mail)}
          question={messages.selectMessage}
          deleteTitle={labels.deleteTitle}
          onDelete={vm.remove}
          actions={
            vm.canReply &&
            !reply && (
              <Button size="md" title={labels.replyTitle} onClick={vm.begin}>
                {labels.reply}
              </Button>
            )
          }
        >
          {!!mail.contentDTO?.length && (
            <div className={styles.files}>
              {labels.attachments}
              {mail.contentDTO.map(({ contentId, title }) => (
                <CallButton
                  key={contentId.value}
                  data-printed
                  variant="default"
                  size="compact-md"
                  leftSection={<IconPaperclip size={16} />}
                  onClick={() => downloadContent(contentId.value, { transactionType: "IM" })}
                >
                  {title}
                </CallButton>
              ))}
            </div>
          )}
          {mail.linkedParent && (
            <blockquote className={styles.answered}>
              <cite>{mail.linkedParent.subject}</cite>
              <div>{bodyOf(mail.linkedParent)}</div>
            </blockquote>
          )}
        </MessageView>
        {reply && (
          <FormPage heading={labels.reply} submit={labels.send} onSubmit={vm.replyMail} onCancel={vm.cancel}>
            <TextArea label={headers.message} required={messages.emptyMail} maxLength={4000} rows={6} {...field(reply, "messageBody")} />
            <AttachFiles {...field(reply, "files")} />
          </FormPage>
        )}
        {sent && <SentNotice answer={sent} onClose={vm.close} />}
      </>
    );
  },
  { heading: headers.mails },
);
