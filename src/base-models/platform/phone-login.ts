import { Preferences } from "../plugins/shell";

const key = "alternate_preference";

/** What opens the app on this phone in place of user ID and password: "pin", "pattern-visible", "pattern-invisible", "touchid" or "faceid". */
export const readPhoneLogin = async (): Promise<string | null> => (await Preferences.get({ key })).value;

export const keepPhoneLogin = (value: string): Promise<void> => Preferences.set({ key, value });
