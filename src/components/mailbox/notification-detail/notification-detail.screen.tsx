/*
 * Shows one notification that the opener hands over whole, so nothing is loaded here. Deletion
 * goes through the opener's list, and its result decides in MessageView whether the page is left.
 */
import { Markup } from "@/framework/elements/api/display/markup";
import { type ComponentParams, screen } from "@/framework/screen";
import type { ReceivedMailer } from "@/records/received-mailers";
import { changeMailers } from "../changes";
import { nls } from "../mailbox.texts";
import type { MessageList } from "../message-list";
import { MessageView } from "../message-view";

interface Params {
  data: { messageDetails: ReceivedMailer };
}

const notificationDetail = ({ params, rootModel }: ComponentParams<Params, { list: MessageList<ReceivedMailer> }>) => {
  const { messageDetails } = params.data;
  return {
    message: messageDetails.mailerUserMapDTO,
    // Using the list's queue makes the deletion wait for the "R" change that opening the
    // notification may have started. Afterwards the unread counts are updated, but not the list's
    // rows.
    remove: () => rootModel.list.changeOne(() => changeMailers([messageDetails], "D")),
  };
};

export default screen(
  notificationDetail,
  ({ message, remove }) => (
    <MessageView
      subject={message.subject}
      rows={[{ label: nls.headers.received, value: message.receivedDate, date: "dateTimeFormat" }]}
      body={<Markup html={message.messageBody} />}
      question={nls.alerts.selectNotification}
      onDelete={remove}
    />
  ),
  { heading: nls.headers.notification },
);
