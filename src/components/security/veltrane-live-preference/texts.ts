/*
 * Wording for the switch that turns live help on or off.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("veltrane-live-preference", {
  veltraneLivePreferences: "Live Help",
  Note: "Note : Disabling this will disable the veltrane live feature.",
});
