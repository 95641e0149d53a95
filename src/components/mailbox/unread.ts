import { dispatchCustomEvent } from "@/base-models/events";
import type { CallOptions } from "@/base-models/request";
import { fetchMailCount } from "@/framework/elements/core/header/model";

/** How much the user has not read yet, of each kind. */
export interface Unread {
  unreadmailCount: number;
  unreadAlertCount: number;
  unreadNotificationCount: number;
}

export const nothingUnread = (): Unread => ({ unreadmailCount: 0, unreadAlertCount: 0, unreadNotificationCount: 0 });

const places = { M: "unreadmailCount", A: "unreadAlertCount", B: "unreadNotificationCount" } as const;

/** Reads the numbers anew, into the record of the mailbox that shows them, and has the header show their sum. */
export async function countUnread(mailbox: Unread = nothingUnread(), how?: CallOptions): Promise<void> {
  for (const { messageType, unReadCount } of await fetchMailCount(how)) {
    const place = places[messageType as keyof typeof places];
    if (place) mailbox[place] = unReadCount;
  }
  const total = mailbox.unreadmailCount + mailbox.unreadAlertCount + mailbox.unreadNotificationCount;
  dispatchCustomEvent(document.getElementById("mailbox-holder"), "notificationUpdated", total);
}
