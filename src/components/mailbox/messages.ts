import { configuration } from "@/base-models/constants/constants";
import type { DashboardContext } from "@/framework/dashboard-context";
import type { MailMessage, MailSide } from "@/records/mails";

export const isAdminMailBox = (): boolean => configuration.userSegment === "ADMIN";

const ownSide = ({ userData }: Pick<DashboardContext, "userData">, { messageUserMappings }: MailMessage) =>
  messageUserMappings?.find(({ userId }) => userId === userData.userProfile?.userName);

/** A message that isn't addressed to the user counts as read. */
export const isUnread = (dashboard: Pick<DashboardContext, "userData">, message: MailMessage): boolean =>
  ownSide(dashboard, message)?.status === "U";

export const isReceived = (dashboard: Pick<DashboardContext, "userData">, message: MailMessage): boolean =>
  ownSide(dashboard, message)?.msgFlag === "T";

/**
 * Returns the senders (`F`) or the recipients (`T`) of a mail. Customers see the staff's group instead of a person. Staff also see the
 * customers' user IDs.
 */
export function correspondents({ messageUserMappings }: MailMessage, side: MailSide["msgFlag"]) {
  const isAdmin = isAdminMailBox();
  const sides = (messageUserMappings ?? []).filter(({ msgFlag }) => msgFlag === side);
  return {
    names: [...new Set(sides.map(({ username, userGroupName }) => (isAdmin ? username : userGroupName || username)))],
    customerIds: isAdmin ? sides.filter(({ userGroupName }) => !userGroupName).map(({ userId }) => userId) : [],
  };
}
