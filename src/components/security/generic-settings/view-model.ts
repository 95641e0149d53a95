import { observable, toJS } from "mobx";
import { reading } from "@/framework/elements/api/calls/reading";
import { getPreference, type Preferences, updatePreference } from "./model";

/** Holds the record that the settings on the page change, one field each. */
export const genericSettings = () => {
  let writing: Promise<unknown> = Promise.resolve();
  return {
    payload: reading(async () => observable(await getPreference())),
    opened() {
      this.payload.read();
    },
    /** Writes the whole record. Changes that follow quickly are sent one after the other, so that the last one holds. */
    preferenceUpdate(payload: Preferences): Promise<unknown> {
      const record = toJS(payload);
      writing = writing.catch(() => {}).then(() => updatePreference(record));
      return writing;
    },
  };
};

/** What a setting gets of the page that holds it. */
export interface SettingsPage {
  payload: Preferences;
  preferenceUpdate(payload: Preferences): Promise<unknown>;
}
