/*
 * Holds the texts for registered phones and tablets, with a heading for each platform.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("device-unbinding", {
  header: "Registered Phones/Tablets",
  Note: "Note: Unregistering will disable alternate login from all mobile devices.",
  androidDevice: "Android Devices",
  iOsDevice: "iOS Devices",
  settings: "Settings",
});
