/*
 * Holds the texts that the shared unbinding screen shows for push notifications.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("push-unbinding", {
  header: "Push Notifications",
  Note: "Note: Disabling the service will unregister the device from receiving alerts via push notifications.",
  androidDevice: "Android Devices",
  iOsDevice: "iOS Devices",
  settings: "Settings",
});
