/*
 * Holds the English texts for the table of notifications in `NoticeTable`, including those for an
 * empty table.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("notification-details", {
  notifications: "Notifications",
  header: "Notification Details",
  viewAll: "View All",
  date: "Date",
  message: "Message",
  back: "Back",
  noNotifications: "No New Notiﬁcations",
  noNotificationsText: "Check this section for new notiﬁcations",
});
