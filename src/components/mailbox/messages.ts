import { fetchList } from "@/framework/base-models/service-base";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { MailMessage, MailSide } from "@/records/mails";

/** One of the bank's messages to many, as it stands in the user's mailbox. The screens call it a notification. */
export interface Mailer {
  mapId: string;
  userId: string;
  status: "U" | "R" | "D";
  mailerUserMapDTO: { subject: string; messageBody: string; receivedDate: string };
}

const folders = {
  inbox: "mailbox/mails?msgFlag=T",
  "sent-mails": "mailbox/mails?msgFlag=F",
  "deleted-mails": "mailbox/mails?deleteStatus=true",
};

export type Folder = keyof typeof folders;

const mockedUrl = "design-dashboard/data/corporateDashboard/mailbox";

// What was just opened, deleted or sent must show at once: none of these reads is shared with an earlier one.

export const fetchMails = (folder: Folder): Promise<readonly MailMessage[]> => fetchList("mails", { url: folders[folder], mockedUrl });

export const fetchAlertList = (): Promise<readonly MailMessage[]> => fetchList("alertDTOs", { url: "mailbox/alerts", mockedUrl });

export const fetchMailers = (): Promise<readonly Mailer[]> => fetchList("mailerUserMapDTOs", { url: "mailbox/mailers", mockedUrl });

export const isAdminMailBox = ({ appData }: Pick<DashboardContext, "appData">): boolean => appData.segment === "ADMIN";

const ownSide = ({ userData }: Pick<DashboardContext, "userData">, { messageUserMappings }: MailMessage) =>
  messageUserMappings?.find(({ userId }) => userId === userData.userProfile?.userName);

/** A message that isn't addressed to the user counts as read. */
export const isUnread = (dashboard: Pick<DashboardContext, "userData">, message: MailMessage): boolean =>
  ownSide(dashboard, message)?.status === "U";

export const isReceived = (dashboard: Pick<DashboardContext, "userData">, message: MailMessage): boolean =>
  ownSide(dashboard, message)?.msgFlag === "T";

/** Who stands on a side of a mail: customers see the staff's group, the staff the customer with the user's id. */
export function correspondents(
  dashboard: Pick<DashboardContext, "appData">,
  { messageUserMappings }: MailMessage,
  side: MailSide["msgFlag"],
) {
  const isAdmin = isAdminMailBox(dashboard);
  const sides = (messageUserMappings ?? []).filter(({ msgFlag }) => msgFlag === side);
  return {
    names: [...new Set(sides.map(({ username, userGroupName }) => (isAdmin ? username : userGroupName || username)))],
    customerIds: isAdmin ? sides.filter(({ userGroupName }) => !userGroupName).map(({ userId }) => userId) : [],
  };
}
