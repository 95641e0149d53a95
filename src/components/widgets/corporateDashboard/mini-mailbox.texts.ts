/*
 * Holds the wording shared by the notifications widget and the card that counts unread messages.
 */
import { bundle } from "@/resources/bundle";

/**
 * The three tab texts are filled from one object of counts, so their placeholders must keep the
 * names of its keys.
 */
export const nls = bundle("mini-mailbox", {
  mailbox: {
    viewAll: "View All",
    mailTab: "Mails ({mailUnreadCount})",
    alertTab: "Alerts ({alertUnreadCount})",
    notificationTab: "Notifications ({unreadNotificationCount})",
    notificationTitle: "Notifications",
    notifications: "Notifications Table",
    ariaCount: "{unreadNotificationCount} Unread Notifications",
    dateText: "Date/Time",
    subject: "Subject",
    noData: "No New Noti\ufb01cations",
    subData: "Check this section for new noti\ufb01cations",
  },
  pending: { messageHeader: "New Messages in Your Inbox", switchMessage: "Go to Mailbox" },
});
