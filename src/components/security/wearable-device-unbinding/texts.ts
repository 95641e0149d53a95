/*
 * Wording for the page that withdraws the registration of wearables by operating system.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wearable-device-unbinding", {
  androidDevice: "Android Devices",
  iOsDevice: "iOS Devices",
  Note: "Note: Unregistering will disable alternate login from all wearable devices.",
  header: "Registered Wearables",
  settings: "Settings",
});
