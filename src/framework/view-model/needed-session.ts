import { heldLocks, holdLock } from "@/base-models/window-locks";

/** All windows share one session. Each that would lose something with it holds a lock. */
const lock = "session-needed";
const own = `${lock}-${Math.random()}`;

/** From now on this window needs the session, until it calls what this returns, or is left. */
export const needSession = (): (() => void) => holdLock(own);

/** Whether another window would lose something if the session ended now. */
export const isNeededElsewhere = async (): Promise<boolean> => (await heldLocks()).some((name) => name.startsWith(lock) && name !== own);
