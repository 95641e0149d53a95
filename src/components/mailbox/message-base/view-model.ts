import { observable } from "mobx";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchMails, type MailFolder, type MailMessage } from "@/records/mails";
import { markMailsRead } from "../changes";
import { MessageList } from "../message-list";
import { isUnread } from "../messages";
import { nothingUnread } from "../unread";

type Tab = "Mails" | "Alerts" | "Notifications";

interface Params {
  /** What to open at once, and the tab that it belongs to. */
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
    /** For the list of alerts, which opens it at once. */
    wantedAlert: tab === "Alerts" ? data : undefined,
    tab: params.selectedMailBoxComponent ?? ("Mails" as Tab),
    folder: "inbox" as MailFolder,
    folders: { inbox: mailsIn("inbox"), "sent-mails": mailsIn("sent-mails"), "deleted-mails": mailsIn("deleted-mails") },
    /** What the other tabs show, kept while one of their messages is open. */
    holders: { Alerts: {}, Notifications: {} },

    get mails(): MessageList<MailMessage> {
      return this.folders[this.folder];
    },
    opened() {
      if (!wanted) return this.mails.refresh();
      const mail = wanted;
      wanted = undefined; // the way back leads to the folder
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
    /** Brings deleted mails back to where they were. */
    async restore() {
      const { mails } = this;
      const { selected } = mails;
      await mails.change(() => markMailsRead(selected));
      await mails.refresh();
    },
    compose: () => dashboard.loadComponent("compose-mail"),
  });
};
