/*
 * Counts the user's unread mails, alerts and notifications and shows the sum on a card, with the
 * separate counts in its description. The three lists are read together, and the card has neither
 * count nor description until all of them are in.
 */
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Card } from "@/framework/elements/api/display/card";
import { toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchAlertList, fetchMails, type MailMessage } from "@/records/mails";
import { fetchReceivedMailers } from "@/records/received-mailers";
import { nls } from "../mini-mailbox.texts";

const { mailbox, pending: texts } = nls;

/** The number of unread mails, alerts and notifications, with a link to the mailbox. The page's header counts each kind separately. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const userName = dashboard.userData.userProfile?.userName;
    // Fits both a message's user mappings and a received mailer, since each has a user id and a
    // status.
    const isOwnAndNew = ({ userId, status }: { userId: string; status: string }) => userId === userName && status === "U";
    // Counts mappings, not messages, because the status is kept for each recipient. A message
    // without mappings adds nothing.
    const unreadIn = (messages: readonly MailMessage[]) =>
      messages.flatMap(({ messageUserMappings = [] }) => messageUserMappings).filter(isOwnAndNew).length;
    return {
      unread: reading(async () => {
        // If one of the three reads fails, the whole reading fails, so a partial sum is never
        // shown.
        const [mails, alerts, mailers] = await Promise.all([fetchMails("inbox"), fetchAlertList(), fetchReceivedMailers()]);
        // The keys are the placeholder names in the tab texts, because format gets this object as
        // it is.
        return {
          mailUnreadCount: unreadIn(mails),
          alertUnreadCount: unreadIn(alerts),
          unreadNotificationCount: mailers.filter(isOwnAndNew).length,
        };
      }),
    };
  },
  ({ unread: { value: unread } }, dashboard) => (
    <Card
      title={texts.messageHeader}
      count={unread && unread.mailUnreadCount + unread.alertUnreadCount + unread.unreadNotificationCount}
      description={unread && [mailbox.mailTab, mailbox.alertTab, mailbox.notificationTab].map((text) => format(text, unread)).join(" · ")}
      linkText={texts.switchMessage}
      onClick={toScreen(dashboard, "message-base", { miniMailboxParamsObj: null, selectedMailBoxComponent: "Mails" })}
    />
  ),
  { reads: "unread" },
);
