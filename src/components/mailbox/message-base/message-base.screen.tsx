/*
 * Draws the mailbox as three tabs, with a folder switch, a compose button and a table for the
 * mails. State and actions come from the view model: choosing a folder calls openFolder, which
 * changes the list behind vm.mails and reloads it, and the columns, questions and actions follow.
 * Alerts and notifications are components of their own that get the view model as root model,
 * through which the alert list reaches the shared unread counts. Their state is kept in
 * vm.holders, so it outlasts a change of tab.
 */
import { Button, SegmentedControl } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { Component } from "@/framework/component";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { screen } from "@/framework/screen";
import type { MailFolder } from "@/records/mails";
import { deleteMails, markMailsRead } from "../changes";
import { nls } from "../mailbox.texts";
import { correspondents, isAdminMailBox, isUnread } from "../messages";
import { MessagesTable } from "../messages-table";
import styles from "./message-base.module.css";
import { messageBase } from "./view-model";

const { labels, headers, messages, alerts } = nls;

/** The whole mailbox: mails in their folders, alerts, and the bank's notifications. */
export default screen(
  messageBase,
  (vm, dashboard) => {
    // The counts are observable, so the labels follow when a list updates them. A count of 0 is
    // falsy and gives the label without a number, while two unread mails give "Mails (2)".
    const { unreadmailCount, unreadAlertCount, unreadNotificationCount } = vm.mailbox;
    // The folder also decides what the actions mean. Deleting moves a mail from the inbox or the
    // sent ones to the deleted ones, but is permanent there. Marking as read is offered only in
    // the inbox, because the same change restores deleted mails, which is what the Restore button
    // uses it for.
    const { tab, folder } = vm;
    return (
      <NavBar
        label={headers.mailboxHeader}
        options={[
          { id: "Mails", label: unreadmailCount ? format(alerts.mailTab, { mailUnreadCount: unreadmailCount }) : headers.mails },
          { id: "Alerts", label: unreadAlertCount ? format(alerts.alertTab, { alertUnreadCount: unreadAlertCount }) : headers.alerts },
          {
            id: "Notifications",
            label: unreadNotificationCount
              ? format(alerts.notificationTab, { notificationUnreadCount: unreadNotificationCount })
              : headers.notification,
          },
        ]}
        {...field(vm, "tab")}
      >
        {tab === "Alerts" && <Component name="alert-list" family="mailbox" rootModel={vm} holder={vm.holders.Alerts} />}
        {tab === "Notifications" && (
          <Component name="notification-list" family="mailbox" rootModel={vm} holder={vm.holders.Notifications} />
        )}
        {tab === "Mails" && (
          <>
            <div className={styles.folders}>
              <SegmentedControl
                aria-label={labels.mailFolderOptions}
                data={[
                  { value: "inbox", label: unreadmailCount ? format(labels.inbox, { count: unreadmailCount }) : labels.inboxwithoutCount },
                  { value: "sent-mails", label: labels.sentMail },
                  { value: "deleted-mails", label: labels.deletedMail },
                ]}
                value={folder}
                onChange={vm.openFolder}
              />
              <Button onClick={vm.compose}>{labels.composeMail}</Button>
            </div>
            <MessagesTable
              list={vm.mails}
              label={isAdminMailBox() ? headers.mailListAdmin : headers.mailListUser}
              empty={format(messages.type, { type: folderNames[folder] })}
              isNew={(mail) => folder === "inbox" && isUnread(dashboard, mail)}
              onOpen={vm.open}
              columns={[
                { key: "subject", label: headers.subject },
                folder !== "sent-mails" && {
                  key: "from",
                  label: headers.from,
                  // Sent mails have no sender column and the inbox has no recipient column. The
                  // deleted ones show both, since they can come from either folder.
                  value: (mail) => correspondents(mail, "F").names,
                },
                folder !== "inbox" && { key: "to", label: headers.to, value: (mail) => correspondents(mail, "T").names },
                {
                  key: "creationDate",
                  label: folder === "inbox" ? headers.received : headers.sentTime,
                  date: "dateTimeFormat",
                },
              ]}
              questions={[
                messages.selectMessage,
                folder === "deleted-mails" ? messages.selectedMessagesForPermanentDelete : messages.selectedMessages,
              ]}
              onDelete={(mails) => deleteMails(mails, folder === "deleted-mails")}
              onRead={folder === "inbox" ? markMailsRead : undefined}
            >
              {folder === "deleted-mails" && (
                <ConfirmAction
                  label={labels.restore}
                  title={labels.restoreTitle}
                  disabled={!vm.mails.selected.length}
                  onClick={vm.restore}
                />
              )}
            </MessagesTable>
          </>
        )}
      </NavBar>
    );
  },
  { heading: nls.headers.mailboxHeader },
);

/**
 * Declared below the screen but read only when it is drawn, and by then it has its value. The
 * Record type demands a name for each folder, which completes the text for an empty one, e.g. "No
 * item in Deleted Mail".
 */
const folderNames: Record<MailFolder, string> = {
  inbox: labels.inboxwithoutCount,
  "sent-mails": labels.sentMail,
  "deleted-mails": labels.deletedMail,
};
