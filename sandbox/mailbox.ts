/*
 * Serves a mailbox whose unread counts are fixed at zero, and a banner notice that each user can
 * put away. Dismissals are stored by user and notice, and the banner route leaves out those it
 * finds.
 */
import { get, put } from "./server/resource";
import { oneOf } from "./server/shape";
import { stored } from "./server/state";

/**
 * The mapId links a notice to its dismissals.
 */
const notices = [{ mapId: "1", bannerBody: "Never tell anybody your password or a one-time code. The bank doesn't ask for them." }];

/** The notices that each user has put away. */
const dismissed = stored((): { userName: string; mapId: string }[] => []);

export default [
  get("mailbox/count", { summary: { items: ["M", "A", "B"].map((messageType) => ({ messageType, unReadCount: 0 })) } }),
  get("mailbox/mailers?isBanner=true", ({ user }) => ({
    mailerUserMapDTOs: notices.filter(({ mapId }) => !dismissed.some((one) => one.userName === user.userName && one.mapId === mapId)),
  })),
  put(
    "mailbox/mailers/{mapId}",
    { dismissed: oneOf("true") },
    ({ user, mapId }) => void dismissed.push({ userName: user.userName, mapId }),
  ),
];
