import { reading } from "@/framework/elements/api/calls/reading";
import { Card } from "@/framework/elements/api/display/card";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchAlertList, fetchMailers, fetchMails, type MailMessage } from "@/records/mails";
import { nls } from "../mini-mailbox.texts";

const { pending: texts } = nls;

/** How many mails, alerts and notifications wait to be read, and the way to the first of them. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    const userName = dashboard.userData.userProfile?.userName;
    const isOwnAndNew = ({ userId, status }: { userId: string; status: string }) => userId === userName && status === "U";
    const unreadIn = (messages: readonly MailMessage[]) =>
      messages.flatMap(({ messageUserMappings = [] }) => messageUserMappings).filter(isOwnAndNew).length;
    return {
      /** By the mailbox's tabs. */
      unread: reading(async () => {
        const [mails, alerts, mailers] = await Promise.all([fetchMails("inbox"), fetchAlertList(), fetchMailers()]);
        return { Mails: unreadIn(mails), Alerts: unreadIn(alerts), Notifications: mailers.filter(isOwnAndNew).length };
      }),
    };
  },
  ({ unread: { value: unread = { Mails: 0, Alerts: 0, Notifications: 0 } } }, dashboard) => (
    <Card
      title={texts.messageHeader}
      count={unread.Mails + unread.Alerts + unread.Notifications}
      linkText={texts.switchMessage}
      onClick={() => {
        const tabs = ["Mails", "Alerts", "Notifications"] as const;
        const selectedMailBoxComponent = tabs.find((tab) => unread[tab]) ?? "Mails";
        return dashboard.loadComponent("message-base", { miniMailboxParamsObj: null, selectedMailBoxComponent });
      }}
    />
  ),
  { reads: "unread" },
);
