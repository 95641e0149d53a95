/*
 * Lists notifications in a MessagesTable and opens one of them in the "notification-detail"
 * component. It works alone or inside a mailbox, whose unread record it then shares. If the opener
 * names a notification, the first opening goes straight to it, and the list is loaded at the next
 * opening.
 */
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchReceivedMailers, type ReceivedMailer } from "@/records/received-mailers";
import { changeMailers } from "../changes";
import { nls } from "../mailbox.texts";
import { MessageList } from "../message-list";
import { MessagesTable } from "../messages-table";
import type { Unread } from "../unread";

const { headers, alerts } = nls;

interface Opener {
  mailbox?: Unread;
  /** A notification to open immediately. */
  miniMailboxObj?: { data: ReceivedMailer } | null;
}

/** Notifications that the bank sends to many customers. The list stands alone or in the mailbox. */
const notificationList = ({ dashboard, rootModel }: ComponentParams<object, Opener>) => {
  // Ticks are matched by mapId. Without a mailbox, the counts go into a temporary record, so just
  // the header's total changes.
  const list = new MessageList(fetchReceivedMailers, ({ mapId }) => mapId, rootModel.mailbox);
  let wanted = rootModel.miniMailboxObj?.data;
  return viewModel({
    list,
    opened() {
      if (!rootModel.mailbox) dashboard.headerName = headers.notification;
      if (!wanted) return list.refresh();
      const notification = wanted;
      wanted = undefined; // going back then leads to the list
      return this.open(notification);
    },
    open(notification: ReceivedMailer) {
      // This isn't awaited, so the notification opens at once. The change is already queued by
      // then, so a deletion from the opened page still comes after it.
      if (notification.status === "U") list.markRead(() => changeMailers([notification], "R"));
      // Passing this view model makes it the detail's rootModel, from which the detail takes the
      // list.
      return dashboard.loadComponent("notification-detail", { data: { messageDetails: notification } }, this);
    },
  });
};

export default screen(notificationList, (vm) => (
  <MessagesTable
    list={vm.list}
    label={headers.notificationList}
    empty={alerts.type2}
    isNew={({ status }) => status === "U"}
    onOpen={vm.open}
    columns={[
      { key: "subject", label: headers.subject, value: ({ mailerUserMapDTO }) => mailerUserMapDTO.subject },
      { key: "received", label: headers.received, value: ({ mailerUserMapDTO }) => mailerUserMapDTO.receivedDate, date: "dateTimeFormat" },
    ]}
    questions={[alerts.selectNotification, alerts.selectedNotification]}
    onDelete={(notifications) => changeMailers(notifications, "D")}
    onRead={(notifications) => changeMailers(notifications, "R")}
  />
));
