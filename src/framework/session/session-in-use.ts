import { state } from "@/base-models/service/state";
import { heldLocks, holdLock } from "@/base-models/session/window-locks";

/** Held by each window that would lose something with the session, e.g. an unsent form. The full name ends with the window's user. */
const neededLock = "session-needed";
const ownLock = `${neededLock}-${Math.random()} `;

/** Notes that this window needs the session. Returns a function that ends this. Leaving the page ends it, too. */
export const needSession = (): (() => void) => holdLock(ownLock + state.userName.toLowerCase());

/** True if another window would lose something if the session ended or, with `next`, became this user's. `next` is in lower case. */
export const isNeededElsewhere = async (next = "?"): Promise<boolean> =>
  (await heldLocks()).some((name) => name.startsWith(neededLock) && !name.startsWith(ownLock) && !name.endsWith(` ${next}`));

/** Held by each signed-in page and each customer's application. The user's name follows. */
const shownLock = "session-shown ";

/** Notes that this page shows a user's data. Returns a function that ends this. Leaving the page ends it, too. */
export const noteUserShown = (userName: string): (() => void) => holdLock(shownLock + userName.toLowerCase());

/** True if a page shows this user's data. `user` is in lower case. */
export const isShownElsewhere = async (user: string): Promise<boolean> => (await heldLocks()).includes(shownLock + user);
