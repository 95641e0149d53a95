import { observable } from "mobx";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchMails, type MailFolder, type MailMessage } from "@/records/mails";
import { markMailsRead } from "../changes";
import { MessageList } from "../message-list";
import { isUnread } from "../messages";
import { nothingUnread } from "../unread";

type Tab = "Mails" | "Alerts" | "Notifications";

interface Params {
  /** A message to open immediately, and its tab. */
  miniMailboxParamsObj?: { tab: "Mails" | "Alerts"; data: MailMessage } | null;
  selectedMailBoxComponent?: Tab;
}

export const messageBase = ({ params, dashboard }: ComponentParams<Params>) => {
  const mailbox = observable(nothingUnread());
  const mailsIn = (folder: MailFolder) =>
    new MessageList(
      () => fetchMails(folder),
      ({ messageId }) => messageId.value,
      mailbox,
    );
  const { tab, data } = params.miniMailboxParamsObj ?? {};
  let wanted = tab === "Mails" ? data : undefined;
  return viewModel({
    mailbox,
    /** The alert that the list of alerts opens immediately. */
    wantedAlert: tab === "Alerts" ? data : undefined,
    tab: params.selectedMailBoxComponent ?? ("Mails" as Tab),
    folder: "inbox" as MailFolder,
    folders: { inbox: mailsIn("inbox"), "sent-mails": mailsIn("sent-mails"), "deleted-mails": mailsIn("deleted-mails") },
    /** The state of the other tabs, kept while one of their messages is open. */
    holders: { Alerts: {}, Notifications: {} },

    get mails(): MessageList<MailMessage> {
      return this.folders[this.folder];
    },
    opened() {
      if (!wanted) return this.mails.refresh();
      const mail = wanted;
      wanted = undefined; // going back then leads to the folder
      return this.open(mail);
    },
    openFolder(folder: string) {
      this.folder = folder as MailFolder;
      return this.mails.refresh();
    },
    open(mail: MailMessage) {
      const { folder, mails } = this;
      if (isUnread(dashboard, mail)) mails.markRead(() => markMailsRead([mail]));
      return dashboard.loadComponent("message-detail", { data: { messageDetails: mail } }, { folder, mails });
    },
    /** Restores the ticked mails from the deleted ones. */
    async restore() {
      const { mails } = this;
      const { selected } = mails;
      await mails.change(() => markMailsRead(selected));
      await mails.refresh();
    },
    compose: () => dashboard.loadComponent("compose-mail"),
  });
};
