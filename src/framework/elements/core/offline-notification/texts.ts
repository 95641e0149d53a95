/*
 * Holds the notice's texts; the time of the last update replaces `{lat}`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("offline-notification", {
  offlineMessage: "Oops! You currently seem to be offline",
  lastActivity: "Last updated at {lat}",
  dismiss: "Dismiss",
  dismissTitle: "Click to dismiss the notification",
});
