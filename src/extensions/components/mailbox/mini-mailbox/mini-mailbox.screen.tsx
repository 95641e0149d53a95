/*
 * Shows the unread mails and alerts on two tabs of a pop-up and leads from there to the full
 * mailbox. Opening it starts the reading `unread`, which fetches both lists, filters them and has
 * the counts filled in. The counts live apart in `mailbox` and label the tabs; the chosen tab in
 * `place` selects the list and, later, the folder that the full mailbox opens.
 */
import { Button, NavLink } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format, formatDate, isolated, joinTexts } from "@/base-models/formatters";
import { correspondents, isUnread } from "@/components/mailbox/messages";
import { countUnread, nothingUnread } from "@/components/mailbox/unread";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { field } from "@/framework/elements/api/fields/field";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchAlertList, fetchMails, type MailMessage } from "@/records/mails";
import styles from "./mini-mailbox.module.css";
import { nls } from "./texts";

interface Opener {
  /** Closes the pop-up that contains the mailbox. */
  close?: () => void;
}

const miniMailbox = ({ dashboard, rootModel }: ComponentParams<object, Opener>) => {
  const mailbox = observable(nothingUnread());
  const unread = reading(async () => {
    // Both lists are needed, so the reading fails if either can't be fetched. The third call is
    // made only for its effect on `mailbox`, and its result is dropped.
    const [mails, alerts] = await Promise.all([fetchMails("inbox"), fetchAlertList(), unlessLate(() => countUnread(mailbox))]);
    const isNew = (message: MailMessage) => isUnread(dashboard, message);
    // The keys must equal the ids of the tabs, because the view looks up the list by the chosen
    // tab.
    return { Mails: mails.filter(isNew), Alerts: alerts.filter(isNew) };
  });
  return {
    mailbox,
    unread,
    place: observable({ tab: "Mails" as "Mails" | "Alerts" }),
    opened: unread.read,
    /** Opens the full mailbox and, if a message is given, that message. */
    open(data?: MailMessage) {
      const { tab } = this.place;
      // The pop-up is closed before the mailbox loads. Without a `close` function, this step is
      // skipped.
      rootModel.close?.();
      // An alert passes "Alerts" both with the message and as the selected folder. "View All"
      // passes null for the message but keeps the folder of the current tab.
      return dashboard.loadComponent("message-base", { miniMailboxParamsObj: data ? { tab, data } : null, selectedMailBoxComponent: tab });
    },
  };
};

/** Shows the unread mails and alerts in the header's pop-up. */
export default screen(miniMailbox, (vm) => {
  // These are read outside the loaded part, so the tabs show even while the lists are being
  // fetched. A count of 3 gives "Alerts (3)"; zero gives plain "Alerts".
  const { unreadmailCount, unreadAlertCount } = vm.mailbox;
  return (
    <NavBar
      fullWidth
      label={nls.navBarDescription}
      options={[
        { id: "Mails", label: unreadmailCount ? format(nls.mailTab, { mailUnreadCount: unreadmailCount }) : nls.mails },
        { id: "Alerts", label: unreadAlertCount ? format(nls.alertTab, { alertUnreadCount: unreadAlertCount }) : nls.alerts },
      ]}
      {...field(vm.place, "tab")}
    >
      <Loaded reading={vm.unread}>
        {(unread) => {
          const messages = unread[vm.place.tab];
          return messages.length ? (
            <div className={styles.messages}>
              {messages.map((message) => (
                <NavLink
                  key={message.messageId.value}
                  component="button"
                  label={message.subject}
                  description={joinTexts(
                    [...correspondents(message, "F").names, formatDate(message.creationDate, "dateTimeFormat")].map(isolated),
                  )}
                  onClick={() => vm.open(message)}
                />
              ))}
            </div>
          ) : (
            <EmptyState title={nls.noData} text={nls.subData} />
          );
        }}
      </Loaded>
      <Button fullWidth variant="subtle" onClick={() => vm.open()}>
        {nls.viewAll}
      </Button>
    </NavBar>
  );
});
