import { addressOfRequest } from "@/base-models/service/address";
import { state } from "@/base-models/service/state";
import { heldLocks, holdLock } from "@/base-models/session/window-locks";

/** All windows share one session. Each that would lose something with it holds a lock, which also says whose it is. */
const lock = "session-needed";
const own = `${lock}-${Math.random()} `;

/** From now on this window needs the session, until it calls what this returns, or is left. */
export const needSession = (): (() => void) => holdLock(own + state.userName.toLowerCase());

/** Whether another window would lose something if the session ended now or, with a name in small letters, became this user's. */
export const isNeededElsewhere = async (next = "?"): Promise<boolean> =>
  (await heldLocks()).some((name) => name.startsWith(lock) && !name.startsWith(own) && !name.endsWith(` ${next}`));

const shownLock = "session-shown ";

/** This window shows what is this user's, until it is left. */
export const showUser = (userName: string): (() => void) => holdLock(shownLock + userName.toLowerCase());

/** Whether another window does. The name is in small letters. */
export const isShownElsewhere = async (user: string): Promise<boolean> => (await heldLocks()).includes(shownLock + user);

/** Whether the browser's session is this user's. Nothing follows from the answer on this page, and a bank that hangs holds nobody up for long. */
export async function isSessionOf(user: string): Promise<boolean> {
  try {
    const answer = await fetch(addressOfRequest({ url: "me" }), { cache: "no-store", signal: AbortSignal.timeout(3000) });
    return (await answer.json()).userProfile.userName.toLowerCase() === user.toLowerCase();
  } catch {
    return false;
  }
}
