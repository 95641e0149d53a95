import { observable, toJS } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";

/** What the bank keeps of a user's wishes. Whatever else it holds travels back unchanged. */
export interface Preferences {
  status?: object;
  /** How one-time passwords reach the user. */
  otpDeliveryMode?: "SMS" | "EMAIL" | "BOTH";
  /** Live help is offered. */
  liveExpEnabled?: boolean;
}

const getPreference = (): Promise<Preferences> => baseService.fetch({ url: "me/preferences?userID", throttle: false });

const updatePreference = (payload: Preferences) => baseService.update({ url: "me/preferences", data: JSON.stringify(payload) });

/** Holds the record that the settings on the page change, one field each. */
export const genericSettings = () => {
  let writing: Promise<unknown> = Promise.resolve();
  return {
    payload: reading(async () => {
      const { status: _, ...payload } = await getPreference();
      return observable(payload);
    }),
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
