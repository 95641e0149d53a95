import { Preferences } from "../plugins/shell";

const key = "alternate_preference";

/** What opens the app on this phone in place of user ID and password: "pin", "pattern-visible", "pattern-invisible", "touchid" or "faceid". */
export const readPhoneLogin = async (): Promise<string | null> => (await Preferences.get({ key })).value;

/** For what opens it no more. */
export const forgetPhoneLogin = (): Promise<void> => Preferences.remove({ key });

export const keepPhoneLogin = (value: string): Promise<void> => Preferences.set({ key, value });
