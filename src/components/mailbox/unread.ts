import { dispatchCustomEvent } from "@/base-models/events";
import type { CallOptions } from "@/base-models/request";
import { fetchMailCount } from "@/framework/elements/core/header/model";

/** The number of unread messages of each kind. */
export interface Unread {
  unreadmailCount: number;
  unreadAlertCount: number;
  unreadNotificationCount: number;
}

export const nothingUnread = (): Unread => ({ unreadmailCount: 0, unreadAlertCount: 0, unreadNotificationCount: 0 });

const places = { M: "unreadmailCount", A: "unreadAlertCount", B: "unreadNotificationCount" } as const;

/** Reloads the unread counts into the mailbox's record, and shows their total in the header. */
export async function countUnread(mailbox: Unread = nothingUnread(), how?: CallOptions): Promise<void> {
  for (const { messageType, unReadCount } of await fetchMailCount(how)) {
    const place = places[messageType as keyof typeof places];
    if (place) mailbox[place] = unReadCount;
  }
  const total = mailbox.unreadmailCount + mailbox.unreadAlertCount + mailbox.unreadNotificationCount;
  dispatchCustomEvent(document.getElementById("mailbox-holder"), "notificationUpdated", total);
}
