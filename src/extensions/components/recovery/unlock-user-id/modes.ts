/*
 * Ties the bank's addresses and the screen texts to one choice, so both steps act on the same
 * mode.
 */
import { nls } from "../unlock-user-id.texts";

const { buttons, header, messages } = nls;

/** A locked user ID is unlocked, a new one activated. */
const modes = {
  UNLOCK: {
    start: "userid/initunlock/{userId}",
    finish: "userid/unlock/{userId}",
    header: header.unlockUserIdUnlock,
    intro: messages.enterDetails,
    action: buttons.unlock,
    done: messages.successful,
  },
  ACTIVATE: {
    start: "userid/initactivate/{userId}",
    finish: "userid/activate/{userId}",
    header: header.unlockUserIdActivate,
    intro: messages.enterDetailsActivate,
    action: buttons.actUser,
    done: messages.successfulActivated,
  },
} as const;

export type UnlockMode = (typeof modes)[keyof typeof modes];

/**
 * The comparison is exact: "ACTIVATE" activates, while "activate", an unknown name or no name at
 * all means unlocking.
 */
export const modeOf = (name?: string): UnlockMode => (name === "ACTIVATE" ? modes.ACTIVATE : modes.UNLOCK);
