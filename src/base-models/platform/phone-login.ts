import { Preferences } from "../plugins/shell";

const key = "alternate_preference";

/**
 * Returns what opens the app on this phone instead of user ID and password: "pin", "pattern-visible", "pattern-invisible", "touchid" or
 * "faceid". Null if nothing does.
 */
export const readPhoneLogin = async (): Promise<string | null> => (await Preferences.get({ key })).value;

/** Removes this setting. Call it when the phone's PIN, pattern, fingerprint or face no longer opens the app. */
export const forgetPhoneLogin = (): Promise<void> => Preferences.remove({ key });

export const keepPhoneLogin = (value: string): Promise<void> => Preferences.set({ key, value });
