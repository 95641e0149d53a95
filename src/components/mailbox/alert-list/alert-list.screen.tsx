/*
 * Lists the user's alerts, alone or inside the mailbox, and leads to the detail screen of the one
 * that is opened. The MessageList holds the state: it loads the alerts, and opening one marks it
 * as read through that same list. A wanted alert from the root model is opened once, in place of
 * the first load.
 */
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchAlertList, type MailMessage } from "@/records/mails";
import { deleteAlerts, markAlertsRead } from "../changes";
import { nls } from "../mailbox.texts";
import { MessageList } from "../message-list";
import { isUnread } from "../messages";
import { MessagesTable } from "../messages-table";
import type { Unread } from "../unread";

const { headers, alerts } = nls;

interface Opener {
  mailbox?: Unread;
  /** An alert to open immediately. */
  wantedAlert?: MailMessage;
}

/** The user's alerts. The list stands alone or in the mailbox, whose unread counts it then updates. */
const alertList = ({ dashboard, rootModel }: ComponentParams<object, Opener>) => {
  const list = new MessageList(fetchAlertList, ({ messageId }) => messageId.value, rootModel.mailbox);
  let wanted = rootModel.wantedAlert;
  return viewModel({
    list,
    opened() {
      // Without a mailbox the list is a screen of its own and needs its own heading.
      if (!rootModel.mailbox) dashboard.headerName = headers.alerts;
      if (!wanted) return list.refresh();
      const alert = wanted;
      wanted = undefined; // going back then leads to the list
      return this.open(alert);
    },
    open(alert: MailMessage) {
      // Not awaited, so the detail screen loads while the request is still under way.
      list.markRead(() => markAlertsRead([alert]));
      return dashboard.loadComponent("alert-detail", { alert }, this);
    },
  });
};

export default screen(alertList, (vm, dashboard) => (
  <MessagesTable
    list={vm.list}
    label={headers.alertList}
    empty={alerts.type1}
    isNew={(alert) => isUnread(dashboard, alert)}
    onOpen={vm.open}
    columns={[
      { key: "subject", label: headers.subject },
      { key: "creationDate", label: headers.received, date: "dateTimeFormat" },
    ]}
    questions={[alerts.selectAlert, alerts.selectedAlert]}
    onDelete={deleteAlerts}
    onRead={markAlertsRead}
  />
));
