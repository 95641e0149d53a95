/*
 * Wording for the pop-up mailbox. The names in braces must match those that the screen passes to
 * `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-mini-mailbox", {
  mailbox: {
    navBarDescription: "Mini-Mailbox",
    viewAll: "View All",
    mailTab: "Mails ({mailUnreadCount})",
    alertTab: "Alerts ({alertUnreadCount})",
    alerts: "Alerts",
    mails: "Mails",
    noData: "No New Notiﬁcations",
    subData: "Check this section for new notiﬁcations",
  },
}).mailbox;
